/** A phone shows the app once. */
export const tellOtherPages = (_topic: string, _message: unknown): void => {};
export const onOtherPage = (_topic: string, _listener: (message: unknown) => void): void => {};
