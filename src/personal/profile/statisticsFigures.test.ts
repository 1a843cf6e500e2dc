import { courseStats } from '@/net/records/profile';
import { read } from '@/net/schema';
import { language, languageTypes, setLanguage, textsReady } from '@/core/language';
import { slicesOf } from './slices';
import { courseWord, expiredLine, timeByKind, timeParts } from './statisticsFigures';

beforeEach(() => setLanguage(languageTypes.english));

const slices = (
  ...[NotStartedCourseCount, ContinuingCourseCount, CompletedCourseCount]: number[]
) =>
  slicesOf(
    read(courseStats, { NotStartedCourseCount, ContinuingCourseCount, CompletedCourseCount })!,
  );

test.each([
  [
    [1, 1, 1],
    ['33%', '33%', '33%'],
  ],
  [
    [1, 0, 9],
    ['10%', '', '90%'],
  ],
  [
    [0, 0, 0],
    ['', '', ''],
  ],
  [
    [1, 1, 6],
    ['13%', '13%', '75%'],
  ],
])('the shares of %j', (counts, labels) => {
  expect(slices(...counts).map(({ label }) => label)).toEqual(labels);
});

test.each([
  [
    [1, 1, 98],
    [
      [-6, 8],
      [-6, -8],
      [-10, 0],
    ],
  ],
  [
    [90, 5, 5],
    [
      [-10, 0],
      [-6, 8],
      [-6, 8],
    ],
  ],
  [
    [10, 85, 5],
    [
      [-3, 0],
      [-6, 0],
      [-6, 0],
    ],
  ],
])('labels of %j make way for each other', (counts, offsets) => {
  expect(slices(...counts).map(({ offset: { x, y } }) => [x, y])).toEqual(offsets);
});

test.each([
  [0, '< 1 min'],
  [59, '< 1 min'],
  [60, '1 min'],
  [3600, '1 h'],
  [7380, '2 h 3 min'],
])('%i seconds read %s', (seconds, text) => {
  expect(timeParts(seconds).flat().join(' ')).toBe(text);
});

test('one state with thousands of courses leaves the others a place in the ring', () => {
  const values = slices(0, 1, 5000).map(({ value }) => value / 5001);
  expect(Math.min(...values)).toBeCloseTo(0.00001, 7);
});

test('the kinds stand by their time, the missing ones as nothing', () => {
  const kinds = timeByKind(
    read(courseStats, { TotalExpDuration: 99, VideoExpDuration: '5', PodcastExpDuration: 9 })!,
  );
  expect(kinds.slice(0, 3)).toEqual([
    ['PodcastExpDuration', 9],
    ['VideoExpDuration', 5],
    ['InteractiveCourseExpDuration', 0],
  ]);
  expect(kinds).toHaveLength(6);
});

test('courses are counted in words', async () => {
  expect(courseWord(1)).toBe('Course(s)');
  expect(expiredLine(0)).toBe("0 course which you didn't complete have expired.");
  expect(expiredLine(2)).toBe("2 courses which you didn't complete have expired.");

  setLanguage(languageTypes.russian);
  await textsReady;
  expect([1, 2, 3, 4].map(courseWord)).toEqual(['Курс', 'Курса', 'Курса', 'Курсов']);
  expect(expiredLine(5)).toBe('Срок действия 5 курсов, которые вы не закончили, истек.');

  setLanguage(languageTypes.german);
  await textsReady;
  expect(courseWord(2)).toBe(language.course);
});
