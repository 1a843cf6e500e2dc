/** Only a browser asks; a phone keeps an app that is left. */
export const askBeforePageCloses =
  (_loses?: () => boolean): (() => void) =>
  () =>
    undefined;
export const closeUnasked = (): void => {};
