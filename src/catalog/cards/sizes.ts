import { MainScreenListType } from '@/core/enumerations';
import { actuatedNormalize, designWidth } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';
import type { HomeItem, HomeListType } from './homeItems';

export interface CardSize {
  width: number;
  height: number;
}

const size = (width: number, height: number): CardSize => ({
  width: Math.round(designWidth * width),
  height: Math.max(120, Math.round(designWidth * height)),
});

/** What the home is laid out by; nothing has to be measured. */
export const cardSizes = {
  large: size(0.9, 0.9),
  wide: size(0.9, (0.9 * 9) / 16),
  small: size(0.4375, 0.4375),
  narrow: size(0.4375, 0.50625),
};

const sizeByType: Record<HomeListType, CardSize> = {
  [MainScreenListType.pinnedLists]: cardSizes.small,
  [MainScreenListType.unpinnedLists]: cardSizes.small,
  [MainScreenListType.linksList]: cardSizes.small,
  [MainScreenListType.continueWhereYouLeftOff]: cardSizes.wide,
  [MainScreenListType.upcomingSessions]: cardSizes.wide,
  [MainScreenListType.specialForYou]: cardSizes.large,
  [MainScreenListType.learningPaths]: cardSizes.large,
};
const cardSizeOf = (type: HomeListType): CardSize => sizeByType[type];

/** The line under an activity that asks for a survey. */
export const noticeHeight = actuatedNormalize(32);
export const hasNotice = ({ surveys }: Pick<ActivityRecord, 'surveys'>): boolean =>
  Boolean(surveys?.length);

export const activityStripHeight = (
  { height }: CardSize,
  activities: readonly Pick<ActivityRecord, 'surveys'>[],
): number => (activities.some(hasNotice) ? height + noticeHeight : height);

/** The height that a strip of these items needs. */
export const stripHeight = (type: HomeListType, items: readonly HomeItem[]): number =>
  activityStripHeight(
    cardSizeOf(type),
    type === MainScreenListType.continueWhereYouLeftOff ? (items as ActivityRecord[]) : [],
  );
