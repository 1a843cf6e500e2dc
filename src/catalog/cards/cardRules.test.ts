/*
 * Checks the rules behind the cards without drawing them: how course counts fill the bar's
 * segments, how estimated times read, which state label an activity gets, and what a tap writes to
 * the usage log. The label cases use dates relative to now, so they hold on whatever day the tests
 * run.
 */
import dayjs from 'dayjs';
import { setLanguage } from '@/core/language';
import type { ActivityRecord, LearningPathSummary } from '@/net/records';
import { clickLogOf } from './clickLog';
import { estimatedTimeText, pathOfItem, segmentFills } from './learningPath';
import { stateLabel } from './stateLabel';

// Labels are compared word for word, so the language has to be fixed before each test.
beforeEach(() => setLanguage(1));

// Up to 10 courses get a segment each; more share ten. Of 200 courses a segment stands for 20, so
// 41 fill two and leave 1 of 20, which is 5 percent. More done than there are, as in 9 of 2, just
// fills the bar.
test.each([
  [3, 7, [100, 100, 100, 0, 0, 0, 0]],
  [5, 25, [100, 100, 0, 0, 0, 0, 0, 0, 0, 0]],
  [7, 30, [100, 100, 33, 0, 0, 0, 0, 0, 0, 0]],
  [1, 30, [33, 0, 0, 0, 0, 0, 0, 0, 0, 0]],
  [41, 200, [100, 100, 5, 0, 0, 0, 0, 0, 0, 0]],
  [0, 2, [0, 0]],
  [9, 2, [100, 100]],
])('%s of %s courses', (completed, total, fills) =>
  expect(segmentFills(completed, total, 10)).toEqual(fills),
);

test('a path in a list reads like one of the list of paths', () => {
  const item = { id: 1, referenceID: 5, objectType: 'LEARNING_PATH', title: 'Start' } as const;
  // Goes through `pathOfItem` first, so it checks the conversion and the wording together. The
  // duration is in minutes: 150 becomes 2 h 30 min.
  const time = (fields: object) => estimatedTimeText(pathOfItem({ ...item, ...fields }));
  expect(time({ expectedDurationDay: 1, expectedDuration: 150 })).toBe('1 day 2 h 30 min');
  expect(time({})).toBe('');
  expect(estimatedTimeText({ EstimatedTimeHours: 1 } as LearningPathSummary)).toBe('1 h');
});

// Half an hour more, so that no label changes while the test runs.
const inHours = (hours: number) =>
  dayjs()
    .add(hours * 60 + 30, 'minute')
    .format('YYYY-MM-DDTHH:mm:ss');
/**
 * 240 hours are 10 days, and the extra half hour keeps the rest from falling below that before the
 * label is read.
 */
const running = { startDate: inHours(-50), endDate: inHours(240) };
const over = { startDate: inHours(-50), endDate: inHours(-5) };

// The two texts are the label in an ordinary list and the one among ongoing activities. The first
// three rows share a sent result and differ in the second text, depending on status and dates.
test.each<[Partial<ActivityRecord>, string | undefined, string | undefined]>([
  [{ sendSuccess: true, successStatus: 2, ...running }, 'COMPLETED', undefined],
  [{ sendSuccess: true, successStatus: 2, completionStatus: 1 }, 'COMPLETED', 'COMPLETED'],
  [{ sendSuccess: true, successStatus: 2, ...over }, 'COMPLETED', 'Expired'],
  [{ sendSuccess: true, successStatus: 1 }, 'SUCCEEDED!', 'SUCCEEDED!'],
  [{ successStatus: 0, completionStatus: 1 }, 'YOU FAILED', 'YOU FAILED'],
  [over, 'Expired', 'Expired'],
  [running, 'Last 10 days', 'Last 10 days'],
  [{ startDate: inHours(72) }, '3 days to start', '3 days to start'],
  [{ ...running, endDate: '2100-01-01T00:00:00' }, undefined, undefined],
  [{ ...running, endDate: '0001-01-01T00:00:00' }, undefined, undefined],
])('%j reads %s, and %s among what goes on', (fields, text, ongoing) => {
  const read = (isOngoing: boolean) => {
    const label = stateLabel({ id: 1, title: '', ...fields }, isOngoing);
    // A label carries its text in `tag` or in `time`; no label gives undefined, which the rows
    // expect as such.
    return label && ('tag' in label ? label.tag.text : label.time.text);
  };
  expect([read(false), read(true)]).toEqual([text, ongoing]);
});

// An ordinary list is logged by its id, while types 3 and 5 get a `SpecialList` number instead.
// `RelatedActivityID` is the item's `referenceID`. In the last row the undefined `ObjectID`
// overrides the 1 below, and `toEqual` treats it like a missing field.
test.each([
  [
    { fromScreen: 'Main', listType: 4, listId: 8 },
    { Page: 4, ObjectListType: 0, ObjectListID: 8 },
  ],
  [
    { fromScreen: 'Main', listType: 3, listId: 8 },
    { Page: 4, ObjectListType: 0, SpecialList: 1 },
  ],
  [
    { fromScreen: 'Main', listType: 5 },
    { Page: 4, ObjectListType: 0, SpecialList: 4 },
  ],
  [{ fromScreen: 'ActivityDetail' }, { Page: 12, RelatedActivityID: 3 }],
  [{ fromScreen: 'UnitDetail' }, { Page: 14, RelatedActivityID: 3 }],
  [{ fromScreen: 'ActivityDetailCongrats' }, { Page: 12 }],
  [{ fromScreen: 'Search' }, { ObjectID: undefined }],
])('a tap in %j is logged as %j', (place, log) =>
  expect(clickLogOf({ id: 1, referenceID: 3 }, { ...place, index: 2 })).toEqual({
    ObjectID: 1,
    ItemOrder: 2,
    ...log,
  }),
);
