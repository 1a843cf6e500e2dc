import { getLocales } from 'expo-localization';

/** The two letters of the language that the device prefers. */
export const deviceLanguageCode = (): string | null => getLocales()[0]?.languageCode ?? null;
