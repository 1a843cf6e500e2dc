/** A browser tells a page nothing about certificates. */
export const onPinError = (_listener: () => void) => () => undefined;
