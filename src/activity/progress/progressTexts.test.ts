/*
 * Runs progressOf over partly filled records and compares the outcome. toMatchObject looks only at
 * the fields a row names, so colours and flags aren't checked here.
 */
import type { ActivityRecord } from '@/net/records';
import { progressOf, type Progress } from './progressTexts';

const ended = '2020-01-01T00:00:00';

// An end date in the year 0001 counts as none, so that row gets 'doingWell' and not
// 'activityExpired'. Without a percentage the status decides: the empty record gives 'letsStart',
// a started one 'doingWell'. A row with message undefined demands that there is no message, as for
// 20 percent without a status.
test.each<[Partial<ActivityRecord>, Partial<Progress>]>([
  [
    { endDate: ended, completionPercentage: 30, completionStatus: 2 },
    { message: 'activityExpired', icon: 'cross' },
  ],
  [
    { endDate: ended, successStatus: 1, completionStatus: 1 },
    { message: 'succeeded', icon: 'thumbUp' },
  ],
  [{ endDate: '0001-01-01T00:00:00', completionStatus: 2 }, { message: 'doingWell' }],
  [
    { successStatus: 0, completionPercentage: 100 },
    { message: 'failedShort', icon: 'thumbDown' },
  ],
  [
    { successStatus: 2, completionStatus: 1 },
    { message: 'haveCompleted', icon: 'thumbUp' },
  ],
  [{}, { message: 'letsStart' }],
  [{ completionPercentage: 20 }, { message: undefined }],
  [{ completionPercentage: 49.5, completionStatus: 2 }, { message: undefined }],
  [{ completionPercentage: 60, completionStatus: 2 }, { message: 'halfWay' }],
  [{ completionPercentage: 61, completionStatus: 2 }, { message: 'doingWell' }],
  [{ completionPercentage: 99, completionStatus: 2 }, { message: 'hadVeryLittle' }],
  [{ completionPercentage: 100, completionStatus: 2 }, { message: undefined }],
])('%j', (activity, expected) =>
  expect(progressOf(activity as ActivityRecord)).toMatchObject(expected),
);
