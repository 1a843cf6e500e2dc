/* Codes of the servers and of stored records: their numbers and spellings are fixed. */
import type { ValueOf } from './valueOf';

export const unitType = {
  course: 0,
  exam: 1,
  inClass: 2,
  task: 4,
  file: -8,
  virtualClass: -7,
} as const;
export type UnitType = ValueOf<typeof unitType>;

/** The `contentFormat` of a unit's course. */
export const contentFormatType = {
  interactive: 0,
  inClass: 1,
  video: 2,
  file: 3,
  podcast: 4,
  pdf: 5,
  pptx: 6,
  app: 7,
  virtualClass: 8,
} as const;
export type ContentFormatType = ValueOf<typeof contentFormatType>;

/** What cards, players and download records show a unit as. */
export const activityUnitTypes = {
  video: 0,
  inClass: 1,
  virtualClass: 2,
  exam: 3,
  task: 4,
  pdf: 5,
  file: 6,
  eLearning: 7,
  app: 8,
} as const;
export type ActivityUnitTypes = ValueOf<typeof activityUnitTypes>;

export const unitCompletetionTypes = {
  completed: 1,
  notStarted: 5,
  continue: 6,
  examCompleted: 8,
} as const;
export type UnitCompletetionTypes = ValueOf<typeof unitCompletetionTypes>;

export const unitSuccessStatusTypes = {
  waiting: -1,
  failed: 0,
  successfull: 1,
  uncertain: 2,
} as const;
export type UnitSuccessStatusTypes = ValueOf<typeof unitSuccessStatusTypes>;

export const activityCompletionStatus = {
  notCompleted: 0,
  completed: 1,
  continues: 2,
} as const;
export type ActivityCompletionStatus = ValueOf<typeof activityCompletionStatus>;

export const activitySuccessStatus = {
  failed: 0,
  successfull: 1,
  unknown: 2,
  userNotAllowed: 3,
} as const;
export type ActivitySuccessStatus = ValueOf<typeof activitySuccessStatus>;

/** Who completes a task: the instructor by evaluating it, or the user. */
export const unitTaskCompletionType = {
  instructor: 0,
  user: 1,
} as const;
export type UnitTaskCompletionType = ValueOf<typeof unitTaskCompletionType>;

/** Where a classroom or virtual session stands for the user. */
export const virtualClassStatus = {
  attended: 'ATTENDED',
  ended: 'SESSION_ENDED',
  notAttended: 'NOT_ATTENDED',
  continuing: 'CONTINUING',
  nextSession: 'NEXT_SESSION',
  notStarted: 'NOT_STARTED',
} as const;
export type VirtualClassStatus = ValueOf<typeof virtualClassStatus>;

/** The `approveStatus` of a registration. */
export const pendingApprovalTypes = {
  rejected: 0,
  approved: 1,
  pendingFromAdministerMan: 2,
  pendingFromEducationMan: 3,
} as const;

export const contentTypeArr: readonly number[] = Array.from({ length: 24 }, (_, type) => type);
