import type { VideoPutParams } from '@/net/records';
import { maySeek, rateAt, resumePosition, skipTarget, wasMoved } from './positions';
import {
  isImplausible,
  progressReport,
  triggers,
  wholeSeconds,
  type Progress,
  type Trigger,
} from './videoProgress';
import { videoDuration } from './timeText';
import { movedTo, playedTo } from './watchTime';

const some: Progress = {
  position: 120,
  furthest: 300,
  duration: 1000,
  score: 0,
  isCompleted: false,
  blocksForward: false,
  watchedSeconds: 60,
  toldSeconds: 60,
};
const { end, leftPlaying } = triggers;

const reported = (fields: Partial<Progress>, trigger: Trigger = end) => {
  const lines = progressReport({ ...some, ...fields }, trigger);
  return Object.fromEntries(
    Object.entries(lines).map(([name, line]: [string, string]) => {
      expect(line.endsWith('\r\n')).toBe(true);
      return [name, line.trimEnd()];
    }),
  ) as unknown as VideoPutParams;
};

test.each([
  ['98 % is not enough', { furthest: 980 }, 'I', '98'],
  ['a little more is', { furthest: 985 }, 'C', '100'],
  ['the best score stays', { furthest: 400, score: 60 }, 'I', '60'],
  ['99.9 is not 100', { score: 99.9 }, 'I', '99'],
  ['who was through stays so', { score: 100 }, 'C', '100'],
  ['also with a lower score', { score: 80, isCompleted: true }, 'C', '80'],
  ['a length that isn’t known yet', { duration: 0, score: 20 }, 'I', '20'],
])('%s', (_, fields, lessonStatus, score) => {
  expect(reported(fields)).toMatchObject({ lessonStatus, score });
});

test.each([
  ['goes on where it stopped', {}, end, '120'],
  ['a blocked one goes on at the furthest', { blocksForward: true }, end, '300'],
  ['no longer when completed', { blocksForward: true, isCompleted: true }, end, '120'],
  ['unless it plays on', { blocksForward: true, isCompleted: true }, leftPlaying, '300'],
])('the location: %s', (_, fields, trigger, lessonLocation) => {
  expect(reported({ position: 120.9, ...fields }, trigger)).toMatchObject({ lessonLocation });
});

test('the time watched counts what was really seen, as fast as it played', () => {
  const timeOf = (seconds: number) => reported({ toldSeconds: wholeSeconds(seconds, 0) }).time;
  let watched = movedTo({ seconds: 0, position: 0 }, 10);
  watched = playedTo(watched, 310, 1.5);
  expect(timeOf(watched.seconds)).toBe('00:03:20');

  watched = playedTo(movedTo(watched, 900), 930, 1);
  watched = playedTo(movedTo(watched, 0), 10, 0.5);
  expect(timeOf(watched.seconds)).toBe('00:04:10');
  expect(timeOf(0.4)).toBe('00:00:01');
  expect([0, 5000, 5001, -1].map((s) => isImplausible({ ...some, watchedSeconds: s }))).toEqual([
    false,
    false,
    true,
    true,
  ]);
});

test.each([
  ['forward', 100, 110],
  ['forward', 988, 998],
  ['forward', 989, undefined],
  ['back', 100, 90],
  ['back', 11, 1],
  ['back', 0.5, 1],
] as const)('a skip %s from %d s', (direction, position, target) => {
  expect(skipTarget(direction, { ...some, position })).toBe(target);
});

test('a blocked video may go anywhere up to the furthest', () => {
  expect([300, 300.1].map((target) => maySeek(target, some, true))).toEqual([true, false]);
  expect(maySeek(999, some, false)).toBe(true);
});

test.each([
  ['played on at double speed while the app slept', 341, false],
  ['moved ahead', 343, true],
  ['moved back', 298, true],
  ['a player that is not exact', 299.5, false],
])('from 300 s, 20 s later: %s', (_, position, moved) => {
  expect(wasMoved(position, 300, 20, 2)).toBe(moved);
});

test.each([
  ['998', true, 0],
  ['998', false, 998],
  ['997', true, 997],
  ['95\r\n', false, 95],
  ['1000', false, 0],
  ['4000', false, 0],
  [undefined, false, 0],
  ['', true, 0],
])('stored at %j, completed %j: begins at %d', (stored, isCompleted, position) => {
  expect(resumePosition(stored, 1000, isCompleted)).toBe(position);
});

test('a place that was stored as no number isn’t sought in a video of unknown length', () => {
  expect(resumePosition('Infinity', 0, false)).toBe(0);
});

test('the last two seconds play at the normal rate', () => {
  const at = (position: number, hasEnded = false) => rateAt(2, { ...some, position }, hasEnded);
  expect([at(998), at(998.1), at(1000, true)]).toEqual([2, 1, 2]);
});

test.each([
  [75, 600, '01:15'],
  [59.9, 600, '00:59'],
  [75, 3599, '01:15'],
  [75, 3600, '00:01:15'],
])('%d s of %d s reads %s', (time, duration, text) => {
  expect(videoDuration(time, duration)).toBe(text);
});
