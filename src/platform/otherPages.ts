/** A phone shows the app once. */
export const tellOtherPages = (_message: string): void => {};
export const onOtherPage = (_listener: (message: string) => void): void => {};
