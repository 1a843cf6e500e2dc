import { LogPagesEnumaration, MainScreenListType, SpecialListLogEnum } from '@/core/enumerations';
import type {
  ActivityRecord,
  LearningPathSummary,
  ObjectListItem,
  UpcomingSessionEntry,
} from '@/net/records';
import type { ClickLogRecord } from '@/net/usageLogs';

/** What the user pressed last on the home screen: it may have changed when they come back. */
export interface PressedItemInfo {
  listType: number;
  listId: number;
  /** The content that the card opens. */
  contentId?: number;
  activeItem?: unknown;
  index?: number;
  seeAllPressed?: boolean;
}

const objectList = ({ listId, activeItem }: PressedItemInfo): ClickLogRecord => ({
  ObjectID: (activeItem as ObjectListItem | undefined)?.id,
  ObjectListID: listId,
  ObjectListType: 0,
});

const {
  pinnedLists,
  continueWhereYouLeftOff,
  specialForYou,
  unpinnedLists,
  linksList,
  upcomingSessions,
  learningPaths,
} = MainScreenListType;

const records: Partial<Record<number, (info: PressedItemInfo) => ClickLogRecord>> = {
  [pinnedLists]: objectList,
  [unpinnedLists]: objectList,
  [continueWhereYouLeftOff]: ({ activeItem, seeAllPressed }) => ({
    ObjectID: seeAllPressed ? -1 : (activeItem as ActivityRecord).objectID,
    SpecialList: SpecialListLogEnum.Kaldigin_Yerden_Devam_Et,
  }),
  [specialForYou]: ({ activeItem, seeAllPressed }) => ({
    ObjectID: seeAllPressed ? -2 : (activeItem as ObjectListItem).id,
    SpecialList: SpecialListLogEnum.Sana_Ozel,
  }),
  [linksList]: ({ activeItem }) => ({
    ObjectID: (activeItem as ObjectListItem).id,
    SpecialList: SpecialListLogEnum.Baglantilar,
  }),
  [upcomingSessions]: ({ activeItem }) => {
    const { UnitObjectID, ActivityID } = activeItem as UpcomingSessionEntry;
    return {
      ObjectID: UnitObjectID,
      SpecialList: SpecialListLogEnum.Yakindaki_Oturumlar,
      RelatedActivityID: ActivityID,
    };
  },
  [learningPaths]: ({ activeItem }) => ({
    ObjectID: (activeItem as LearningPathSummary).ObjectID,
    SpecialList: SpecialListLogEnum.Ogrenme_Yollarim,
  }),
};

/** Nothing for the "see all" of links, which is not logged, and of learning paths, which logs itself. */
export function clickLogOf(info: PressedItemInfo): ClickLogRecord | undefined {
  const { listType, index, seeAllPressed } = info;
  if (seeAllPressed && (listType === linksList || listType === learningPaths)) return undefined;
  return {
    ItemOrder: index,
    Page: LogPagesEnumaration.AnaSayfa,
    ...records[listType]?.(info),
  };
}
