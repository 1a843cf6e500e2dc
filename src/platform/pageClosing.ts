/** Phones close apps without a question. */
export const askBeforePageCloses = (): (() => void) => () => undefined;
