/*
 * Decides which sections the home screen has, puts further pages of them together, and finds the
 * sections that a changed activity or course concerns. The rules are tables keyed by the section's
 * type number, and a type that a table lacks gets the default: it is on, and it holds no content.
 * Nothing is stored here; the functions build their results from their arguments and leave those
 * unchanged.
 */
import { MainScreenListType, suggestionListType } from '@/core/enumerations';
import { getSystemCustomizationValue } from '@/core/session/switches';
import type { MainScreenListSection } from '@/core/store/objectLists';
import type {
  ActivityRecord,
  CustomizationEntry,
  ObjectListItem,
  UpcomingSessionEntry,
} from '@/net/records';

export type Section = MainScreenListSection;

const {
  pinnedLists,
  continueWhereYouLeftOff,
  specialForYou,
  unpinnedLists,
  linksList,
  upcomingSessions,
  learningPaths,
} = MainScreenListType;

/** The value at which the server wants a section; the others are always there. */
const switches: Partial<Record<number, { code: number; on: number }>> = {
  [upcomingSessions]: { code: 308, on: 1 },
  [learningPaths]: { code: 337, on: 1 },
  [continueWhereYouLeftOff]: { code: 158, on: 0 },
};

export function isOn(type: number, customizations?: readonly CustomizationEntry[] | null): boolean {
  const known = switches[type];
  if (!known) return true;
  const value = getSystemCustomizationValue(customizations, known.code);
  // The value may be a number or a text, so '1' and 1 both match an `on` of 1. Undefined or null
  // parses to NaN, which equals nothing, so the section is then off even where `on` is 0.
  return Number.parseInt(String(value), 10) === known.on;
}

export const isSame = (one: Pick<Section, 'type' | 'id'>, other: Pick<Section, 'type' | 'id'>) =>
  one.type === other.type && one.id === other.id;

/** The links stay last, and a list that has moved to a later page meanwhile is shown once. */
export function withMore(shown: readonly Section[], more: readonly Section[]): Section[] {
  // What is shown already wins: it keeps its place and its data, and its double from the new page
  // is dropped.
  const fresh = more.filter((section) => !shown.some((known) => isSame(known, section)));
  const all = [...shown, ...fresh];
  const areLinks = ({ type }: Section) => type === linksList;
  return [...all.filter((section) => !areLinks(section)), ...all.filter(areLinks)];
}

const withContent: readonly unknown[] = [suggestionListType.activity, suggestionListType.course];
/**
 * A reference counts only for an activity or a course, as other kinds of objects may bear the same
 * number.
 */
const pointsTo = (items: unknown[], ids: readonly number[]) =>
  (items as ObjectListItem[]).some(
    ({ objectType, referenceID }) => withContent.includes(objectType) && ids.includes(referenceID),
  );

const contentRules: Partial<Record<number, (items: unknown[], ids: readonly number[]) => boolean>> =
  {
    [upcomingSessions]: (items, ids) =>
      (items as UpcomingSessionEntry[]).some(({ ActivityID }) => ids.includes(ActivityID)),
    [continueWhereYouLeftOff]: (items, ids) =>
      (items as ActivityRecord[]).some(({ id }) => ids.includes(id)),
    [pinnedLists]: pointsTo,
    [specialForYou]: pointsTo,
    [unpinnedLists]: pointsTo,
  };

/** Whether a card of the section shows the state of one of these activities or courses. */
export const holdsContent = ({ type, data }: Section, ids: readonly number[]): boolean =>
  contentRules[type]?.(data, ids) ?? false;
