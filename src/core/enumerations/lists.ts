/*
 * Fixed codes for lists, tabs, menus and filters, with no logic of their own. The numbers restart
 * in each object, so a code means something only together with the object it came from: 1 is a
 * not-started list in one and pinned lists in another.
 */
import type { ValueOf } from './valueOf';

/** Lists of the Education tab. */
export const listTypes = {
  onGoingListType: 0,
  notStartedListType: 1,
  finishedListType: 2,
  expiredListType: 3,
  favouriteListType: 4,
} as const;

export const ActivityScreenTabType = {
  all: 0,
  recommended: 1,
  favourite: 2,
  download: 3,
} as const;

/** Entries of the activity detail's extra menu. */
export const ActivityOtherTabs = {
  transcript: 0,
  myNotes: 1,
  courseSummary: 2,
  askQuestionAndShare: 3,
  users: 4,
  resources: 5,
} as const;

/** Sections of the home screen. */
export const MainScreenListType = {
  showcaseAnnouncements: 0,
  pinnedLists: 1,
  continueWhereYouLeftOff: 2,
  specialForYou: 3,
  unpinnedLists: 4,
  linksList: 5,
  upcomingSessions: 6,
  learningPaths: 7,
} as const;

/**
 * The numbers have gaps, so they cannot serve as positions in an array.
 */
export const searchListType = {
  unit_detail: 0,
  collection: 22,
  activity: 37,
} as const;
export type SearchListType = ValueOf<typeof searchListType>;

/** Group of the search filter whose choices are times. */
export const searchTimeFilter = 'Time';

export const suggestionListType = {
  activity: 'ACTIVITY',
  collection: 'COLLECTION',
  course: 'COURSE_UNIT',
  list: 'OBJECT_LIST',
  socialGroup: 'SOCIAL_GROUP',
  link: 'LINK',
  portal: 'PORTAL_CONTENT',
  learningPath: 'LEARNING_PATH',
} as const;
export type SuggestionListType = ValueOf<typeof suggestionListType>;

/**
 * Numbered clockwise around the target, starting at the left top.
 */
export const tooltipPlacementTypes = {
  leftTop: 0,
  rightTop: 1,
  rightBottom: 2,
  leftBottom: 3,
} as const;
