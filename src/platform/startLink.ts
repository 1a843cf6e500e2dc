/** On phones the navigation container reads the link that opened the app. */
export const takeStartLink = (): string | undefined => undefined;
