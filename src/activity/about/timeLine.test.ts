/*
 * Checks the progress line on both sides of its limits, with dates reckoned from the present
 * moment. The first table concerns the time before the start and the second the time before the
 * end. The rest covers activities without an end and those already over.
 */
import dayjs from 'dayjs';
import { language, languageTypes, setLanguage } from '@/core/language';
import type { ActivityRecord } from '@/net/records';
import { getProgressInfo } from './timeLine';

/**
 * The ten extra seconds make up for the time that passes before the code reads the clock. Without
 * them 24 hours would already count as 23, because differences are cut to whole hours.
 */
const hours = (count: number, minutes = 0) =>
  dayjs().add(count, 'hour').add(minutes, 'minute').add(10, 'second').format('YYYY-MM-DDTHH:mm:ss');
const past = hours(-100);
/**
 * The start lies in the past unless a case overrides it, so the end decides the result.
 */
const infoOf = (fields: Partial<ActivityRecord>) =>
  getProgressInfo({ id: 1, title: 'Welcome', startDate: past, ...fields });

// The expected texts are English, and the chosen language is state shared between tests.
beforeEach(() => setLanguage(languageTypes.english));

test.each([
  [8640, '1 years to start', false],
  [8639, '11 months to start', false],
  [720, '1 months to start', false],
  [719, '29 days to start', false],
  [120, '5 days to start', false],
  [119, 'Left 4 days to start', true],
  [24, 'Left 1 days to start', true],
  [23, 'Left 23 hours to start', true],
  [1, 'Left 1 hours to start', true],
  [0.5, '30 minutes to start', true],
])('%p hours before the start: %s', (count, text, isWarning) => {
  // Splits a fraction into minutes: 0.5 becomes 0 hours and 30 minutes.
  const startDate = hours(Math.floor(count), (count % 1) * 60);
  // Status 2 counts as begun, yet the text still appears, as the start is checked before the
  // user's progress.
  const info = infoOf({ startDate, completionStatus: 2 });
  expect([info?.text, Boolean(info?.isWarning)]).toEqual([text, isWarning]);
});

test.each([
  [8640, 'Have more than 1 years to complete', false],
  [8639, 'Have 11 months to complete', false],
  [720, 'Have 1 months to complete', false],
  [719, 'Have 29 days to complete', false],
  [240, 'Have 10 days to complete', false],
  [239, 'Left 9 days to complete', true],
  [48, 'Left 2 days to complete', true],
  [47, 'Left 47 hours to complete', true],
  [1, 'Left 1 hours to complete', true],
  [0, 'Last hour', true],
])('%p hours before the end: %s', (count, text, isWarning) => {
  const info = infoOf({ endDate: hours(count) });
  expect([info?.text, Boolean(info?.isWarning)]).toEqual([text, isWarning]);
  // The same end is no news to a user who has begun.
  expect(infoOf({ endDate: hours(count), completionStatus: 2 })).toBeUndefined();
});

test.each([undefined, '2100-01-01T00:00:00', '0001-01-01T00:00:00', 'soon'])(
  'without an end (%p) time is not limited',
  (endDate) => expect(infoOf({ endDate })?.text).toBe(language.limitlessActivity),
);

test.each<[success: number, completion: number, isNews: boolean]>([
  [0, 2, false],
  [1, 1, false],
  [2, 1, false],
  [2, 2, true],
  [2, 0, true],
  [3, 1, true],
])('after the end, success %p and completion %p', (success, completion, isNews) => {
  // Success 0 or 1 is a result by itself. 2 is one only together with completion 1, and 3 isn't
  // one even then.
  const fields = {
    successStatus: success,
    completionStatus: completion,
  } as Partial<ActivityRecord>;
  const info = infoOf({ ...fields, endDate: hours(-1) });
  expect(info?.text).toBe(isNews ? language.hasEnded : undefined);
});
