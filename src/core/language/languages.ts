/*
 * Holds one table of the numbers and names by which settings, devices, the server and the date
 * library know each language, and derives the lookups between them. The lookups are built once,
 * when the module loads, so the table has to stand before them and a later change to it would not
 * reach them.
 */
import { languageWords, type LanguageWord } from '@/l10n/catalog';

interface LanguageFacts {
  /** What the stored settings hold. */
  id: number;
  /** The two letters by which devices and server cultures name it. */
  code: string;
  /** The server's number for a user's language. */
  userCode: number;
  /** Accept-Language of the REST calls. */
  header: string;
  /** Locale of the date library. */
  dates: string;
}

/**
 * The type demands a row for each language word. `id` and `userCode` are separate numberings:
 * German is 7 in the settings but 3 for the server, while id 3 is Ukrainian. Both must stay
 * unique, as must `code`, because the lookups below use them as keys.
 */
export const languages: Record<LanguageWord, LanguageFacts> = {
  turkish: { id: 0, code: 'tr', userCode: 0, header: 'tr-TR', dates: 'tr' },
  english: { id: 1, code: 'en', userCode: 1, header: 'en-US', dates: 'en' },
  azerbaijanese: { id: 2, code: 'az', userCode: 21, header: 'az-Latn-AZ', dates: 'az' },
  ukrainian: { id: 3, code: 'uk', userCode: 22, header: 'uk-UA', dates: 'uk' },
  russian: { id: 4, code: 'ru', userCode: 2, header: 'ru-RU', dates: 'ru' },
  serbian: { id: 5, code: 'sr', userCode: 16, header: 'sr-CYRL', dates: 'sr-cyrl' },
  french: { id: 6, code: 'fr', userCode: 8, header: 'fr-FR', dates: 'fr' },
  german: { id: 7, code: 'de', userCode: 3, header: 'de-DE', dates: 'de' },
  arabic: { id: 8, code: 'ar', userCode: 4, header: 'ar-MA', dates: 'ar-tn' },
  makedonian: { id: 9, code: 'mk', userCode: 18, header: 'mk-MK', dates: 'mk' },
  georgian: { id: 10, code: 'ka', userCode: 9, header: 'ka-GE', dates: 'ka' },
  hungarian: { id: 11, code: 'hu', userCode: 20, header: 'hu-HU', dates: 'hu' },
  albanian: { id: 12, code: 'sq', userCode: 7, header: 'sq-AL', dates: 'sq' },
  bosnian: { id: 13, code: 'bs', userCode: 6, header: 'bs-Latn-BA', dates: 'bs' },
  romanian: { id: 14, code: 'ro', userCode: 5, header: 'ro-RO', dates: 'ro' },
  bulgarian: { id: 15, code: 'bg', userCode: 13, header: 'bg-BG', dates: 'bg' },
  croatian: { id: 16, code: 'hr', userCode: 29, header: 'hr-HR', dates: 'hr' },
  dutch: { id: 17, code: 'nl', userCode: 27, header: 'nl-NL', dates: 'nl' },
  uzbek: { id: 18, code: 'uz', userCode: 26, header: 'uz-Latn-UZ', dates: 'uz-latn' },
  spanish: { id: 19, code: 'es', userCode: 25, header: 'es-ES', dates: 'es' },
  italian: { id: 20, code: 'it', userCode: 28, header: 'it-IT', dates: 'it' },
  slovenian: { id: 21, code: 'sl', userCode: 30, header: 'sl-SI', dates: 'sl' },
  greek: { id: 22, code: 'el', userCode: 23, header: 'el-GR', dates: 'el' },
  polish: { id: 23, code: 'pl', userCode: 17, header: 'pl-PL', dates: 'pl' },
  armenian: { id: 24, code: 'hy', userCode: 14, header: 'hy-AM', dates: 'hy-am' },
  indonesian: { id: 25, code: 'id', userCode: 19, header: 'id-ID', dates: 'id' },
  persian: { id: 26, code: 'fa', userCode: 10, header: 'fa-IR', dates: 'fa' },
  chinese: { id: 27, code: 'zh', userCode: 15, header: 'zh-HANS', dates: 'zh-cn' },
  malay: { id: 28, code: 'ms', userCode: 24, header: 'ms-MY', dates: 'ms' },
};

/**
 * When two rows give the same key, the later one silently wins. Numeric keys become strings, but
 * reading them with a number still works. The cast hides missing keys, which is why the lookups by
 * code or number are declared Partial.
 */
const tabulate = <K extends PropertyKey, V>(entry: (word: LanguageWord) => [K, V]) =>
  Object.fromEntries(languageWords.map(entry)) as Record<K, V>;

/**
 * Turkish has id 0, so compare a looked-up id with undefined rather than test its truth.
 */
export const languageTypes = tabulate((word) => [word, languages[word].id]);
/**
 * Matches the exact two letters: "de" gives 7, "de-DE" gives undefined.
 */
export const languageTypeFromLocal: Partial<Record<string, number>> = tabulate((word) => [
  languages[word].code,
  languages[word].id,
]);
export const languagteLocalFromType: Partial<Record<number, string>> = tabulate((word) => [
  languages[word].id,
  languages[word].code,
]);
/**
 * Turns the server's number into the app's id: 4 gives 8, Arabic.
 */
export const languageTypesFromUserCode: Partial<Record<number, number>> = tabulate((word) => [
  languages[word].userCode,
  languages[word].id,
]);

export const RTLLanguages: readonly number[] = [languageTypes.arabic, languageTypes.persian];

export const appSupportedLanguagesLocal = languageWords.map((word) => languages[word].code);

/**
 * Compares as text, so 7 and "7" both give "german", while null, undefined and "07" give
 * undefined.
 */
export const wordOfLanguage = (id: unknown): LanguageWord | undefined =>
  languageWords.find((word) => String(languages[word].id) === String(id));
