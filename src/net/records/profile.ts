import {
  anything,
  flag,
  list,
  needed,
  number,
  or,
  record,
  text,
  title,
  textOrNumber,
  within,
} from '../schema';
import type { RecordOf } from '../schema';

export const currentUser = record({
  id: needed(number),
  name: text,
  surname: text,
  PhotoURL: text,
  /** Another one with each new photo. */
  PhotoID: number,
});

export const profile = record({
  user: within(currentUser),
  userAttributes: anything,
  courseStats: anything,
  yearlyCourseStats: anything,
  formCode: anything,
  isAdmin: or(flag, false),
  isManager: or(flag, false),
});
export type ProfileRecord = RecordOf<typeof profile>;
/** Kept and handed on whole. */
export interface CurrentUserRecord
  extends RecordOf<typeof currentUser>, Partial<Omit<ProfileRecord, 'user'>> {}

const count = or(number, 0);

/** Seconds by kind of content, and counts. */
export const courseStats = record({
  TotalCourseCount: count,
  NotStartedCourseCount: count,
  ContinuingCourseCount: count,
  CompletedCourseCount: count,
  ExpiredAndNotCompletedCourseCount: count,
  CompletedContentCount: count,
  TotalExpDuration: count,
  InteractiveCourseExpDuration: count,
  InclassCourseExpDuration: count,
  VideoExpDuration: count,
  PodcastExpDuration: count,
  ApplicationExpDuration: count,
  VirtualClassExpDuration: count,
});
export type CourseStats = RecordOf<typeof courseStats>;

const leaderboardRow = record({
  /** The rank, from 1. */
  id: needed(number),
  /** The user's id. */
  user: or(number, 0),
  fullName: text,
  score: textOrNumber,
  PhotoURL: text,
  isActiveUser: flag,
});
export type LeaderboardRow = RecordOf<typeof leaderboardRow>;

/** The ranking of an objective. */
export const leaderboard = record({
  id: needed(number),
  title,
  description: text,
  userList: list(leaderboardRow),
});
export type Leaderboard = RecordOf<typeof leaderboard>;

export const menuLogItem = record({
  Route: needed(text),
  /** Names the menu entry in click logs. */
  ObjectID: needed(number),
});
export type MenuLogItem = RecordOf<typeof menuLogItem>;

/** What the user has just earned. */
export const award = record({
  parameters: within(
    record({
      /** A path below the image base address. */
      imageFileName: text,
      message: text,
    }),
  ),
});
export type AwardNotification = RecordOf<typeof award>;
