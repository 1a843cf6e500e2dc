import type { MainScreenListType } from '@/core/enumerations';
import type {
  ActivityRecord,
  LearningPathSummary,
  ObjectListItem,
  UpcomingSessionEntry,
} from '@/net/records';

/** The sections that are strips of cards: all but the banners. */
export type HomeListType = Exclude<
  (typeof MainScreenListType)[keyof typeof MainScreenListType],
  typeof MainScreenListType.showcaseAnnouncements
>;
export type HomeItem = ActivityRecord | LearningPathSummary | ObjectListItem | UpcomingSessionEntry;
