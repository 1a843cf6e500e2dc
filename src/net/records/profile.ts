/** Seconds by kind of content, and counts. */
export interface CourseStats {
  TotalCourseCount?: number;
  NotStartedCourseCount?: number;
  ContinuingCourseCount?: number;
  CompletedCourseCount?: number;
  ExpiredAndNotCompletedCourseCount?: number;
  CompletedContentCount?: number;
  TotalExpDuration?: number;
  InteractiveCourseExpDuration?: number;
  InclassCourseExpDuration?: number;
  VideoExpDuration?: number;
  PodcastExpDuration?: number;
  ApplicationExpDuration?: number;
  VirtualClassExpDuration?: number;
}

/** The ranking of an objective. */
export interface Leaderboard {
  id: number;
  title: string;
  description?: string | null;
  userList?: LeaderboardRow[] | null;
}

export interface LeaderboardRow {
  /** The rank, from 1. */
  id: number;
  /** The user's id. */
  user: number;
  fullName: string;
  score: number | string;
  PhotoURL?: string | null;
  isActiveUser?: boolean;
}
