import type { LanguageCatalog, LanguageNames } from '../src/l10n/catalog';
import { english, englishOthers } from '../src/l10n/english';

const { english: _, ...texts } = english;

/** The English texts, but for a few by which a flow knows this catalog. */
export const malay: LanguageCatalog = {
  ...texts,
  malay: 'Bahasa Melayu',
  boardingHeader1: 'Test catalog: boarding',
  mainPage: 'Test catalog: home',
};
export const malayOthers: LanguageNames = englishOthers;
