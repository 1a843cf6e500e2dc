import {
  languageWords,
  type LanguageCatalog,
  type LanguageNames,
  type LanguageWord,
} from './catalog';
import { english, englishOthers } from './english';
import { turkish, turkishOthers } from './turkish';

export type { LanguageCatalog, LanguageNames, LanguageWord } from './catalog';

/** Languages that can be chosen while their own texts are still being written. */
const ownNames: Partial<Record<LanguageWord, string>> = {
  azerbaijanese: 'Azərbaycanca',
  ukrainian: 'Українська',
  russian: 'Русский',
  serbian: 'Српски',
  french: 'Français',
  german: 'Deutsch',
  arabic: 'العربية',
  makedonian: 'Македонски',
  georgian: 'ქართული',
  hungarian: 'Magyar',
  albanian: 'Shqip',
  bosnian: 'Bosanski',
  romanian: 'Română',
  bulgarian: 'Български',
  croatian: 'Hrvatski',
  dutch: 'Nederlands',
  uzbek: 'Oʻzbekcha',
  spanish: 'Español',
  italian: 'Italiano',
  slovenian: 'Slovenščina',
  greek: 'Ελληνικά',
  polish: 'Polski',
  armenian: 'Հայերեն',
  indonesian: 'Bahasa Indonesia',
  persian: 'فارسی',
  chinese: '中文',
  malay: 'Bahasa Melayu',
};

const written: Partial<Record<LanguageWord, LanguageCatalog>> = { turkish, english };

function catalogOf(word: LanguageWord): LanguageCatalog {
  const own = written[word];
  if (own) return own;
  const { english: _, ...texts } = english;
  return (written[word] = { ...texts, [word]: ownNames[word] });
}

type Names = Record<`${LanguageWord}Others`, LanguageNames>;

export const languageCatalogs = {} as Record<LanguageWord, LanguageCatalog> & Names;
for (const word of languageWords) {
  // Put together when it is first read: most languages never are.
  Object.defineProperty(languageCatalogs, word, { get: () => catalogOf(word), enumerable: true });
  languageCatalogs[`${word}Others`] = word === 'turkish' ? turkishOthers : englishOthers;
}
