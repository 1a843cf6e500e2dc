import type { CustomizationEntry, SystemVariable, TextTemplate } from '@/net/records';
import { searchListType } from '../enumerations';
import { language } from '../language';
import { store } from '../store';

/*
 * The server switches features by numbered codes. A code stands for something else in each of its
 * lists: 351 of the customizations are the mentions, 351 of the system variables the unit ratings.
 * Here each has its name. A component asks by `useSwitch(isCatalogModeOpen)`.
 */

/** Servers send codes and values as numbers or as text. */
type Code = number | string;

export function getSystemCustomizationValue(
  list: readonly CustomizationEntry[] | null | undefined,
  code: Code,
): Code | null {
  return list?.find((entry) => String(entry.code) === String(code))?.value ?? null;
}

export const getSystemParameterValue = (code: Code): Code | null =>
  getSystemCustomizationValue(store.getState().systemParameters.data, code);

export function getTextByIdFromTemplates(
  templates: readonly TextTemplate[] | null | undefined,
  id: Code,
): string {
  return templates?.find((template) => String(template.id) === String(id))?.text ?? '';
}

export const getImproveTag = (): string =>
  getTextByIdFromTemplates(store.getState().settings.textTemplates, 225) || language.tagImprove;

const valueOf = (code: Code): Code | null =>
  getSystemCustomizationValue(store.getState().customization.afterLoginCustomization, code);
/** "01" reads 1, but is not 1 as text. */
const reads = (code: Code, wanted: number): boolean =>
  Number.parseInt(String(valueOf(code)), 10) === wanted;
const is = (code: Code, wanted: string) => String(valueOf(code)) === wanted;

export const isSocialGroupsClosed = (): boolean => is(200, '0');
export const isCatalogModeOpen = (): boolean => is(293, '1');
export const isSuggestionsOpen = (): boolean => is(315, '1');
export const isMlSuggestionsOpen = (): boolean => is(294, '1');
export const isPhotoUpdateOpen = (): boolean => is(159, '1');
/** The profile is the photo alone. Only the text counts: a number 1 leaves the statistics there. */
export const isDashboardClosed = (): boolean => valueOf(162) === '1';
export const isCatalogCourseSearchActive = (): boolean => is(324, '1');
/** An old server answers the older routes only. */
export const backendVersionIsOld = (): boolean => !reads(343, 1);
/** My courses are the first tab instead of the home screen. */
export const isEducationFirst = (): boolean => reads(345, 1);
export const screenTimeLogIsOpen = (): boolean => reads(196, 1);
/** People earn points, badges and levels. */
export const isGamificationOpen = (): boolean => reads(14, 1);
/** Earned badges can be added to a profile at LinkedIn. */
export const areBadgesForLinkedin = (): boolean => reads(338, 1);
/** People see how they stand against others, and what is recommended to them. */
export const areLeaderboardsOpen = (): boolean => reads(214, 1);
/** The social groups have the tab that the surveys would have. */
export const areSurveysInMenu = (): boolean => reads(200, 1);
/** People may see who somebody else is. */
export const areUserCardsOpen = (): boolean => reads(298, 1);
/** People, groups and courses can be mentioned; on unless it is turned off. */
export const areMentionsOpen = (): boolean => !reads(351, 0);
export const canAddVideoLinks = (): boolean => reads(261, 1);
/** Videos that the company's people have uploaded can be shared like others. */
export const canShareOwnVideos = (): boolean => reads(112, 1);
export const areActivityLikesOpen = (): boolean => reads(320, 1);
/** Whoever may like the content of units may also comment on it. */
export const areUnitLikesOpen = (): boolean => reads(42, 1);
export const areNotesOpen = (): boolean => reads(365, 1);
export const areLearningPathsOpen = (): boolean => reads(337, 1);
export const areUpcomingSessionsOpen = (): boolean => reads(308, 1);
/** The home screen's list of what was begun. */
export const isContinueListOpen = (): boolean => reads(158, 0);
/** A video plays on in a small window when its activity is left. */
export const isFloatingVideoOpen = (): boolean => reads(160, 1);
/** In that window one video follows another. */
export const floatingVideosFollow = (): boolean => reads(319, 1);
/** Who may recommend something does so to whom they choose. */
export const areRecommendationsOpen = (): boolean => is(88, '1') && is(321, '1');
/** Managers may assign a course to their team. */
export const isAssigningOpen = (): boolean => is(347, '1');
/** Who is at a session's place tells so; on unless it is turned off. */
export const isCheckInOpen = (): boolean => !reads(262, 0);
/** Or scans the code that hangs there. */
export const isQrCheckInOpen = (): boolean => is(157, '1');
export const isVideoRateChangeable = (): boolean => reads(295, 1);
/** On unless it is turned off. */
export const playsSequentially = (): boolean => !reads(319, 0);

export const videoServiceAddress = (): string => String(getSystemParameterValue(242) ?? '');
export const videoServiceClient = (): string => String(getSystemParameterValue(243) ?? '');
/** What the company's people type at their first sign-in. */
export const ownCompanyCode = (): string => String(getSystemParameterValue(276) ?? '');
/** Videos and documents can be taken along for offline use. */
export const areDownloadsOpen = (): boolean => String(getSystemParameterValue(267)) === '1';
/** Minutes. */
export const sessionTolerance = (): number =>
  Number.parseInt(String(getSystemParameterValue(332)), 10) || 0;
/** How many characters an open answer may have; without end where the company sets none. */
export const longestAnswer = (): number =>
  Number.parseInt(String(getSystemParameterValue(34)), 10) || Infinity;
/** Units are rated never, in the catalogue's own courses only, or always. */
export function asksForUnitRating(isCatalogueCourse: boolean): boolean {
  const mode = String(getSystemParameterValue(351));
  return mode === '2' || (mode === '1' && isCatalogueCourse);
}

type Variables = readonly SystemVariable[];
/** How many of a hundred users are asked for a rating. */
export const ratingPercentage = (variables: Variables): Code =>
  getSystemCustomizationValue(variables, 317) || 0;
export const logoAddresses = (variables: Variables) => ({
  dark: String(getSystemCustomizationValue(variables, 326) ?? ''),
  light: String(getSystemCustomizationValue(variables, 327) ?? ''),
});

/** What the server is asked for; it sends no other codes. */
export const askedCodes = {
  customizations: [
    14, 42, 88, 112, 157, 158, 159, 160, 162, 196, 200, 214, 261, 262, 293, 294, 295, 296, 298, 308,
    315, 317, 319, 320, 321, 324, 337, 338, 343, 345, 347, 351, 365,
  ],
  variables: [33, 34, 35, 89, 242, 243, 264, 265, 266, 267, 276, 317, 326, 327, 351, 332],
  logos: [326, 327],
};

interface Likable {
  numberOfLikes?: number | null;
  /** A word in lists, a number in search results. */
  objectType?: Code | null;
}

export function showNumberOfLikes(item: Likable, asCatalogueItem = false): boolean {
  const { numberOfLikes, objectType } = item;
  if (!numberOfLikes || numberOfLikes < 0) return false;
  const isActivity =
    objectType === 'ACTIVITY' ||
    objectType === searchListType.activity ||
    (asCatalogueItem && isCatalogCourseSearchActive());
  const isUnit = objectType === 'COURSE_UNIT' || objectType === searchListType.unit_detail;
  if (!isActivity && !isUnit) return true;
  return (isActivity && areActivityLikesOpen()) || (isUnit && areUnitLikesOpen());
}
