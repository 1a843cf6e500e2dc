import type { LanguageCatalog, LanguageNames, LanguageWord, NewerTexts } from './catalog';
import { english, englishNewer, englishOthers } from './english';
import { turkish, turkishNewer, turkishOthers } from './turkish';

export type CatalogFile<W extends LanguageWord = LanguageWord> = Record<W, LanguageCatalog> &
  Record<`${W}Others`, LanguageNames> &
  Record<`${W}Newer`, Partial<NewerTexts>>;

/** They come with the app's entry. */
export const entryCatalogs = {
  turkish,
  turkishNewer,
  turkishOthers,
  english,
  englishNewer,
  englishOthers,
};

export type FetchedWord = Exclude<LanguageWord, keyof typeof entryCatalogs>;

/** Fetched when somebody reads the language. */
export const catalogFiles: { [W in FetchedWord]: () => Promise<CatalogFile<W>> } = {
  azerbaijanese: () => import('./azerbaijanese'),
  ukrainian: () => import('./ukrainian'),
  russian: () => import('./russian'),
  serbian: () => import('./serbian'),
  french: () => import('./french'),
  german: () => import('./german'),
  arabic: () => import('./arabic'),
  makedonian: () => import('./makedonian'),
  georgian: () => import('./georgian'),
  hungarian: () => import('./hungarian'),
  albanian: () => import('./albanian'),
  bosnian: () => import('./bosnian'),
  romanian: () => import('./romanian'),
  bulgarian: () => import('./bulgarian'),
  croatian: () => import('./croatian'),
  dutch: () => import('./dutch'),
  uzbek: () => import('./uzbek'),
  spanish: () => import('./spanish'),
  italian: () => import('./italian'),
  slovenian: () => import('./slovenian'),
  greek: () => import('./greek'),
  polish: () => import('./polish'),
  armenian: () => import('./armenian'),
  indonesian: () => import('./indonesian'),
  persian: () => import('./persian'),
  chinese: () => import('./chinese'),
  malay: () => import('./malay'),
};
