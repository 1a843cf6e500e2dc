/** A browser tells a page nothing about certificates. */
export const onPinError = (_listener: () => void) => () => undefined;
export const pinServers = async (): Promise<void> => undefined;
