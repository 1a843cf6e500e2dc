import { ownNames, type LanguageCatalog, type LanguageNames, type LanguageWord } from './catalog';
import { english, englishOthers } from './english';
import { catalogFiles, type CatalogFile, type FetchedWord } from './files';
import { turkish, turkishOthers } from './turkish';

export { ownNames } from './catalog';
export { moreTexts } from './moreTexts';
export type { LanguageCatalog, LanguageNames, LanguageWord } from './catalog';

const catalogs: Partial<CatalogFile> = { turkish, turkishOthers, english, englishOthers };

/** Whether the language shows its final texts without anything being fetched. */
export const hasCatalog = (word: LanguageWord): boolean => word in catalogs;

export async function fetchCatalog(word: LanguageWord): Promise<void> {
  if (!hasCatalog(word)) Object.assign(catalogs, await catalogFiles[word as FetchedWord]());
}

/** English stands in for texts that haven't come yet. */
export function catalogOf(word: LanguageWord): LanguageCatalog {
  const catalog = catalogs[word];
  if (catalog) return catalog;
  const { english: _, ...texts } = english;
  return { ...texts, [word]: ownNames[word] };
}

/** What the languages of subtitles are called in this language. */
export const namesOf = (word: LanguageWord): LanguageNames['equivalentOfLanguages'] =>
  (catalogs[`${word}Others`] ?? englishOthers).equivalentOfLanguages;
