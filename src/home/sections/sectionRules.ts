import { MainScreenListType, suggestionListType } from '@/core/enumerations';
import {
  areLearningPathsOpen,
  areUpcomingSessionsOpen,
  isContinueListOpen,
} from '@/core/rules/switches';
import type { MainScreenListSection } from '@/core/store/objectLists';
import type { ActivityRecord, ObjectListItem, UpcomingSessionEntry } from '@/net/records';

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

/** The others are always there. */
const switches: Partial<Record<number, () => boolean>> = {
  [upcomingSessions]: areUpcomingSessionsOpen,
  [learningPaths]: areLearningPathsOpen,
  [continueWhereYouLeftOff]: isContinueListOpen,
};

export const isOn = (type: number): boolean => switches[type]?.() ?? true;

/** Changes whenever a section is switched on or off. */
export const switchedOn = (): string => Object.keys(switches).map(Number).filter(isOn).join();

export const isSame = (one: Pick<Section, 'type' | 'id'>, other: Pick<Section, 'type' | 'id'>) =>
  one.type === other.type && one.id === other.id;

/** The links stay last, and a list that has moved to a later page meanwhile is shown once. */
export function withMore(shown: readonly Section[], more: readonly Section[]): Section[] {
  const fresh = more.filter((section) => !shown.some((known) => isSame(known, section)));
  const all = [...shown, ...fresh];
  const areLinks = ({ type }: Section) => type === linksList;
  return [...all.filter((section) => !areLinks(section)), ...all.filter(areLinks)];
}

const withContent: readonly unknown[] = [suggestionListType.activity, suggestionListType.course];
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
