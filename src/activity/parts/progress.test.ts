/*
 * Checks which message, and in some rows which icon, progressOf picks for a partly filled activity
 * record.
 */
import type { ActivityRecord } from '@/net/records';
import { progressOf } from './progress';

const ended = '2020-01-01T00:00:00';

// The results outrank the rest: a success stays a success although the end date has passed, while
// an unfinished activity counts as expired. The later rows walk along the bounds of the
// percentages: 60 is 'halfWay', 61 'doingWell', and 49.5 falls between two ranges and gets no
// message.
test.each<[Partial<ActivityRecord>, string | undefined, string?]>([
  [{ endDate: ended, completionPercentage: 30, completionStatus: 2 }, 'activityExpired', 'cross'],
  [{ endDate: ended, successStatus: 1, completionStatus: 1 }, 'succeeded', 'thumbUp'],
  [{ endDate: '0001-01-01T00:00:00', completionStatus: 2 }, 'doingWell'],
  [{ successStatus: 0, completionPercentage: 100 }, 'failedShort', 'thumbDown'],
  [{ successStatus: 2, completionStatus: 1 }, 'haveCompleted', 'thumbUp'],
  [{}, 'letsStart'],
  [{ completionPercentage: 20 }, undefined],
  [{ completionPercentage: 49.5, completionStatus: 2 }, undefined],
  [{ completionPercentage: 60, completionStatus: 2 }, 'halfWay'],
  [{ completionPercentage: 61, completionStatus: 2 }, 'doingWell'],
  [{ completionPercentage: 99, completionStatus: 2 }, 'hadVeryLittle'],
  [{ completionPercentage: 100, completionStatus: 2 }, undefined],
])('%j', (activity, message, icon) =>
  expect(progressOf(activity as ActivityRecord)).toMatchObject({ message, ...(icon && { icon }) }),
);
