import type { ActivityRecord, UnitRecord } from '@/net/records';
import { examState, nearStart } from './examState';

beforeEach(() => void jest.useFakeTimers({ now: new Date('2026-03-05T12:00:00') }));
afterEach(() => void jest.useRealTimers());

const [notStarted, begun, completed] = [5, 6, 1] as const;
const [failed, succeeded, uncertain] = [0, 1, 2] as const;
const [before, earlier, later, after] = ['01', '04', '06', '09'].map(
  (day) => `2026-03-${day}T09:00:00`,
);
const none = '0001-01-01T00:00:00';
const own = (unitStartDate?: string, unitEndDate?: string) => ({ unitStartDate, unitEndDate });
const goesOn = { completionStatus: begun, examDiscontinue: false };
const done = { completionStatus: completed, canRetakeExam: true, canSeeExamResult: true };

test.each<[string, Partial<UnitRecord>, Partial<ActivityRecord>, string]>([
  ['not started', { completionStatus: notStarted }, {}, 'start'],
  ['not started, locked', { completionStatus: notStarted, isLocked: true }, {}, 'start'],
  ['begun', goesOn, {}, 'continue'],
  ['begun, without an end', goesOn, { endDate: none }, 'continue'],
  ['begun, without leave to go on', { completionStatus: begun }, {}, ''],
  ['begun, over with its activity', goesOn, { endDate: earlier }, ''],
  ['begun, over by itself', { ...goesOn, ...own(before, earlier) }, {}, ''],
  ['begun, open by itself', { ...goesOn, ...own(before, later) }, { endDate: earlier }, 'continue'],
  ['failed', { ...done, successStatus: failed }, {}, 'retake, result'],
  ['passed', { ...done, successStatus: succeeded }, {}, 'retake, result'],
  ['passed for good', { ...done, successStatus: succeeded, canRetakeExam: false }, {}, 'result'],
  ['not judged', { ...done, successStatus: uncertain }, {}, ''],
  ['open again later', { ...done, successStatus: failed, ...own(later) }, {}, 'start, result'],
  ['in an activity that is ahead', goesOn, { startDate: later, endDate: after }, 'start'],
  [
    'open in one that is ahead',
    { ...goesOn, ...own(before, after) },
    { startDate: later },
    'continue',
  ],
])('an exam that is %s', (_, unit, activity, expected) => {
  const dates = { startDate: before, endDate: after, ...activity };
  const { way, hasResult } = examState(unit as UnitRecord, dates as ActivityRecord);
  expect([way, hasResult && 'result'].filter(Boolean).join(', ')).toBe(expected);
});

test.each([
  ['2026-03-06T11:59:59', before, 'own'],
  ['2026-03-06T12:00:00', before, 'none'],
  [before, '2026-03-05T12:00:05', 'activity'],
  [undefined, undefined, 'none'],
])('an exam at %s in an activity from %s counts down to: %s', (unitStartDate, startDate, which) => {
  const start = nearStart({ unitStartDate } as UnitRecord, { startDate } as ActivityRecord);
  expect(start).toBe({ own: unitStartDate, activity: startDate, none: undefined }[which]);
});
