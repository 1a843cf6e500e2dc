import { languageTypes } from '@/core/language/languages';

type Teasers = Readonly<Partial<Record<number, string>>>;

const usual: Teasers = {
  [languageTypes.turkish]: '929b72d8dc79acd18a25709339cb957d',
  [languageTypes.english]: 'fade041ddec89ecc582e6944a31dea15',
};
const ofVostra = 'DF1A621B6E7B3AE4DB0D5DAEF6CD9C16';

/** The teaser videos by edition and language, as the hosted video service calls them. */
export const BrowseContent: Readonly<Record<string, Teasers>> = {
  zivovezizi: usual,
  rivozuvazadev: usual,
  zuvoziruzidu: usual,
  vostra: {
    [languageTypes.turkish]: ofVostra,
    [languageTypes.english]: ofVostra,
    [languageTypes.azerbaijanese]: '17635048A44999351DD58874AA982880',
  },
};

/** The English one stands in for languages without their own. */
export function chooseTeaser(edition: string, language?: number | string): string | undefined {
  const teasers = Object.hasOwn(BrowseContent, edition) ? BrowseContent[edition] : undefined;
  return teasers?.[Number(language)] ?? teasers?.[languageTypes.english];
}
