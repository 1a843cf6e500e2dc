import type { CustomizationEntry, TextTemplate } from '@/net/records';
import { searchListType } from '../enumerations';
import { language } from '../language';
import { store } from '../store';

/*
 * The server switches features by numbered codes. A code stands for something else in each of its
 * lists: 351 of the customizations are the mentions, 351 of the system variables the unit ratings.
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

export const getCustomizationValue = (code: Code): Code | null =>
  getSystemCustomizationValue(store.getState().customization.afterLoginCustomization, code);
/** "01" reads 1, but is not 1 as text. */
export const customizationReads = (code: Code, wanted: number): boolean =>
  Number.parseInt(String(getCustomizationValue(code)), 10) === wanted;
const is = (code: Code, wanted: string) => String(getCustomizationValue(code)) === wanted;

export const isSocialGroupsClosed = (): boolean => is(200, '0');
export const isCatalogModeOpen = (): boolean => is(293, '1');
export const isSuggestionsOpen = (): boolean => is(315, '1');
export const isMlSuggestionsOpen = (): boolean => is(294, '1');
/** People may see who somebody else is. */
export const areUserCardsOpen = (): boolean => customizationReads(298, 1);
export const isPhotoUpdateOpen = (): boolean => is(159, '1');
export const isCatalogCourseSearchActive = (): boolean => is(324, '1');
/** An old server answers the older routes only. */
export const backendVersionIsOld = (): boolean => !customizationReads(343, 1);
/** My courses are the first tab instead of the home screen. */
export const isEducationFirst = (): boolean => customizationReads(345, 1);
export const screenTimeLogIsOpen = (): boolean => customizationReads(196, 1);

interface Likable {
  numberOfLikes?: number | null;
  /** A word in lists, a number in search results. */
  objectType?: Code | null;
}

export function showNumberOfLikes(item: Likable, asCatalogueItem = false): boolean {
  const { numberOfLikes, objectType } = item;
  if (typeof numberOfLikes !== 'number' || numberOfLikes <= 0) return false;
  const isActivity =
    objectType === 'ACTIVITY' ||
    objectType === searchListType.activity ||
    (asCatalogueItem && isCatalogCourseSearchActive());
  const isUnit = objectType === 'COURSE_UNIT' || objectType === searchListType.unit_detail;
  if (!isActivity && !isUnit) return true;
  return (isActivity && customizationReads(320, 1)) || (isUnit && customizationReads(42, 1));
}
