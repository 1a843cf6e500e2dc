/** The two letters of the language that the browser prefers. */
export const deviceLanguageCode = (): string | null =>
  globalThis.navigator?.language?.slice(0, 2).toLowerCase() || null;
