import { ownNames, type AppTexts, type LanguageNames, type LanguageWord } from './catalog';
import { english, englishNewer, englishOthers } from './english';
import { catalogFiles, entryCatalogs, type CatalogFile, type FetchedWord } from './files';

export { ownNames } from './catalog';
export type { AppTexts, LanguageCatalog, LanguageNames, LanguageWord } from './catalog';

const catalogs: Partial<CatalogFile> = { ...entryCatalogs };

/** Put together once: screens redraw when they get another object. */
const shown: Partial<Record<LanguageWord, AppTexts>> = {};

/** Whether the language shows its final texts without anything being fetched. */
export const hasCatalog = (word: LanguageWord): boolean => word in catalogs;

export async function fetchCatalog(word: LanguageWord): Promise<void> {
  if (!hasCatalog(word)) Object.assign(catalogs, await catalogFiles[word as FetchedWord]());
}

/** English stands in for texts that haven't come yet. */
export function catalogOf(word: LanguageWord): AppTexts {
  const catalog = catalogs[word];
  if (catalog) {
    // Most languages say these two like the older texts.
    const { course: oneCourse, member: severalMembers } = catalog;
    const newer = { ...englishNewer, oneCourse, severalMembers, ...catalogs[`${word}Newer`] };
    return (shown[word] ??= { ...newer, ...catalog });
  }
  const { english: _, ...texts } = english;
  return { ...englishNewer, ...texts, [word]: ownNames[word] };
}

/** What the languages of subtitles are called in this language. */
export const namesOf = (word: LanguageWord): LanguageNames['equivalentOfLanguages'] =>
  (catalogs[`${word}Others`] ?? englishOthers).equivalentOfLanguages;
