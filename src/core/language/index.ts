import { useSyncExternalStore } from 'react';
import { languageCatalogs, type LanguageCatalog } from '@/l10n';
import { createListeners } from '../listeners';
import { setDateLocale } from './dateLocale';
import { languages, wordOfLanguage } from './languages';

export * from './languages';

/** The keys that hold one text. */
export type LanguageKey = {
  [K in keyof LanguageCatalog]-?: NonNullable<LanguageCatalog[K]> extends string ? K : never;
}[keyof LanguageCatalog];

/** The catalog in use. Components that stay on screen read it through useLanguage. */
export let language: LanguageCatalog = languageCatalogs.turkish;
let currentWord = wordOfLanguage(0)!;

const { subscribe, tell } = createListeners();

/** Changes what is shown only; who lets the user choose also stores the choice (changeLanguage). */
export function setLanguage(id?: number | string | null): void {
  currentWord = wordOfLanguage(id) ?? 'turkish';
  language = languageCatalogs[currentWord];
  setDateLocale(languages[currentWord].dates);
  tell();
}

export const useLanguage = (): LanguageCatalog => useSyncExternalStore(subscribe, () => language);

/** The Accept-Language header of every REST call. */
export const acceptLanguage = (): string => languages[currentWord].header;

export const replaceWith = (text: string | undefined, value: unknown): string =>
  (text ?? '').replace('{@param}', () => String(value));

export function replaceWithMultiple(text = '', values: readonly unknown[] = []): string {
  // One pass, so that a value which itself holds a marker stays as it is.
  const filled = new Set<string>();
  return text.replace(/\{@param(\d+)\}/g, (marker, index: string) => {
    if (filled.has(marker) || Number(index) >= values.length) return marker;
    filled.add(marker);
    return String(values[Number(index)]);
  });
}

const turkishCapitals: Record<string, string> = {
  i: 'İ',
  ı: 'I',
  ş: 'Ş',
  ğ: 'Ğ',
  ü: 'Ü',
  ö: 'Ö',
  ç: 'Ç',
};

export function turkishToUpper(text?: string | null): string {
  if (!text) return '';
  const hasDottedI = language.type === 0 || language.type === 2;
  const mapped = hasDottedI ? text.replace(/[iışğüöç]/g, (c) => turkishCapitals[c] ?? c) : text;
  return mapped.toUpperCase();
}

/** The language's name in the current language. */
export function getLanguageName(id: unknown): string | undefined {
  const word = wordOfLanguage(id);
  return word && language[word];
}

/** The language's name in itself. */
export function getElementText(id: unknown): string {
  const word = wordOfLanguage(id);
  return (word && languageCatalogs[word][word]) ?? '';
}
