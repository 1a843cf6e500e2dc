/** The two letters of the language that the browser prefers. */
export const deviceLanguageCode = (): string | null =>
  globalThis.navigator?.language?.slice(0, 2).toLowerCase() || null;

/** Screen readers, translators and hyphenation go by it. */
export function setPageLanguage(code: string): void {
  if (typeof document !== 'undefined') document.documentElement.lang = code;
}
