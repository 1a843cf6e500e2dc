import { getLocales } from 'expo-localization';

/** Android keeps Indonesian's old name; Cantonese is written in Chinese. */
const renamed: Partial<Record<string, string>> = { in: 'id', yue: 'zh' };

/** The two letters of the language that the device prefers. */
export function deviceLanguageCode(): string | null {
  const code = getLocales()[0]?.languageCode ?? null;
  return renamed[code ?? ''] ?? code;
}

/** Phones read texts aloud in the language that they are set to. */
export const setPageLanguage = (_code: string): void => undefined;
