import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { MainScreenListType } from '@/core/enumerations';
import { actuatedNormalize, designWidth, useWindow } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';
import type { HomeItem, HomeListType } from './homeItems';

export interface CardSize {
  width: number;
  height: number;
}

/** Beside the cards, and between them. */
export const cardEdge = designWidth * 0.05;
export const cardGap = designWidth * 0.025;

/** Texts keep their size when the window gets narrower: so does the height, from the width at the start. */
const size = (width: number, ratio: number, widthAtStart = 0): CardSize => ({
  width: Math.floor(width),
  height: Math.max(120, Math.round(Math.max(width, widthAtStart) * ratio)),
});
const wideRatio = 9 / 16;
const wholeAtStart = designWidth - 2 * cardEdge;
const halfAtStart = (wholeAtStart - cardGap) / 2;

/** What the home is laid out by; nothing has to be measured. */
export function useCardSizes() {
  const whole = useWindow().column - 2 * cardEdge;
  const half = (whole - cardGap) / 2;
  return {
    large: size(whole, 1),
    wide: size(whole, wideRatio, wholeAtStart),
    small: size(half, 1, halfAtStart),
    narrow: size(half, 1.157, halfAtStart),
  };
}
type SizeName = keyof ReturnType<typeof useCardSizes>;

export const cardListStyle = { gap: 20, paddingHorizontal: '5%' } as const;

/** A video that lies on its side above a list leaves the list as it is. */
function useFocusedWidth(): number {
  const { width } = useWindow();
  const isFocused = useIsFocused();
  const [kept, setKept] = useState(width);
  if (isFocused && kept !== width) setKept(width);
  return kept;
}

/** How a list of wide cards fills the window: its props, and the size of the cards. */
export function useCardColumns() {
  const room = useFocusedWidth() * 0.9;
  const numColumns = Math.max(1, Math.round(room / Math.max(useCardSizes().wide.width, 1)));
  const columns = {
    numColumns,
    columnWrapperStyle: numColumns > 1 ? { gap: cardListStyle.gap } : undefined,
  };
  return {
    columns,
    size: size((room - (numColumns - 1) * cardListStyle.gap) / numColumns, wideRatio, wholeAtStart),
  };
}

const sizeByType: Record<HomeListType, SizeName> = {
  [MainScreenListType.pinnedLists]: 'small',
  [MainScreenListType.unpinnedLists]: 'small',
  [MainScreenListType.linksList]: 'small',
  [MainScreenListType.continueWhereYouLeftOff]: 'wide',
  [MainScreenListType.upcomingSessions]: 'wide',
  [MainScreenListType.specialForYou]: 'large',
  [MainScreenListType.learningPaths]: 'large',
};

/** The line under an activity that asks for a survey. */
export const noticeHeight = actuatedNormalize(32);
export const hasNotice = ({ surveys }: Pick<ActivityRecord, 'surveys'>): boolean =>
  Boolean(surveys?.length);

export const activityStripHeight = (
  { height }: CardSize,
  activities: readonly Pick<ActivityRecord, 'surveys'>[],
): number => (activities.some(hasNotice) ? height + noticeHeight : height);

/** The height that a strip of these items needs. */
export const useStripHeight = (type: HomeListType, items: readonly HomeItem[]): number =>
  activityStripHeight(
    useCardSizes()[sizeByType[type]],
    type === MainScreenListType.continueWhereYouLeftOff ? (items as ActivityRecord[]) : [],
  );
