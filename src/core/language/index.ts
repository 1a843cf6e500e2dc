import { useSyncExternalStore } from 'react';
import {
  catalogOf,
  fetchCatalog,
  hasCatalog,
  ownNames,
  type AppTexts,
  type LanguageWord,
} from '@/l10n';
import { setPageLanguage } from '@/platform/locale';
import { createListeners } from '../listeners';
import { atMost, delayedPromise } from '../text/waiting';
import { setDateLocale } from './dateLocale';
import { languages, wordOfLanguage } from './languages';

export * from './languages';

/** The keys that hold one text. */
export type LanguageKey = {
  [K in keyof AppTexts]-?: NonNullable<AppTexts[K]> extends string ? K : never;
}[keyof AppTexts];

let current: LanguageWord = 'turkish';

/** The catalog in use. Components that stay on screen read it through useLanguage. */
export let language: AppTexts = catalogOf(current);

/** Ends when the texts of the language, or English in their place, are in use. */
export let textsReady: Promise<void> | undefined;

/** Tells a choice that waits for its texts that something else came first. */
export let languageChanges = 0;

const { subscribe, tell } = createListeners();

function showTexts(): void {
  language = catalogOf(current);
  setDateLocale(languages[current].dates);
  setPageLanguage(languages[hasCatalog(current) ? current : 'english'].code);
  tell();
}

const longestWait = 3000;
const retryDelay = 2000;

async function showWhenThere(word: LanguageWord): Promise<void> {
  while (current === word && !hasCatalog(word))
    await fetchCatalog(word).catch(() => delayedPromise(retryDelay));
  if (current === word) showTexts();
}

async function bringTexts(word: LanguageWord): Promise<void> {
  await atMost(longestWait, fetchCatalog(word)).catch(() => undefined);
  if (current !== word) return;
  showTexts();
  if (!hasCatalog(word)) void showWhenThere(word);
}

/** Changes what is shown only; who lets the user choose also stores the choice (changeLanguage). */
export function setLanguage(id?: number | string | null): void {
  languageChanges++;
  current = wordOfLanguage(id) ?? 'turkish';
  textsReady = hasCatalog(current) ? undefined : bringTexts(current);
  if (!textsReady) showTexts();
}

export const useLanguage = (): AppTexts => useSyncExternalStore(subscribe, () => language);

/** The Accept-Language header of every REST call. */
export const acceptLanguage = (): string => languages[current].header;

/** The locale in which dates and times are written. */
export const dateLocale = (): string => languages[current].dates;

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
  // Words in Greek capitals bear no accents.
  return mapped.toUpperCase().replace(/[ΆΈΉΊΌΎΏ]/g, (letter) => letter.normalize('NFD').charAt(0));
}

/** The language's name in the current language. */
export function getLanguageName(id: unknown): string | undefined {
  const word = wordOfLanguage(id);
  return word && language[word];
}

/** The language's name in itself. */
export function getElementText(id: unknown): string {
  const word = wordOfLanguage(id);
  return word ? ownNames[word] : '';
}
