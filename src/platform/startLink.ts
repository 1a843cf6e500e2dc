/** On phones the navigation container reads the link that opened the app. */
export const startLinkParameters = (): Record<string, string> | undefined => undefined;
