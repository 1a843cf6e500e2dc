import { setLanguage } from '../language';
import {
  centicesToText,
  getExpectedDurationText,
  getTextFromMinute,
  getTextFromSecond,
  millisecondsToHHMMSS,
  momentFromSeconds,
  removeTimezoneOffset,
} from './durations';

const hour = 60 * 60;
const day = 24 * hour;

test.each([
  [getTextFromMinute, 1500, '1 day 1 h'],
  [getTextFromMinute, 1440, '1 day '],
  [getTextFromMinute, 90, '1 h 30 min'],
  [getTextFromMinute, 60, '1 h '],
  [getTextFromMinute, 60.4, '1 h '],
  [getTextFromMinute, 119.6, '2 h '],
  [getTextFromMinute, 5, ' 5 min'],
  [getTextFromSecond, 75, '1 min 15 sec'],
  [getTextFromSecond, hour, '1 h '],
  [getTextFromSecond, day, '24 h '],
  [getTextFromSecond, day + 60, '1 day '],
  [getTextFromSecond, day + 2 * hour, '1 day 2 h'],
  [centicesToText, 0, ''],
  [centicesToText, 120, '2 h '],
  [centicesToText, 125.9, '2 h 5 min'],
  [millisecondsToHHMMSS, 25 * hour * 1000 + 61_999, '01:01:01'],
])('%p of %d: "%s"', (write, amount, expected) => {
  setLanguage(1);
  expect(write(amount)).toBe(expected);
});

test.each([
  [{ expectedDurationDay: 2 }, '2 day'],
  [{ expectedDurationDay: 2, expectedDuration: 61 }, '2 day 1 h 1 min'],
  [{ expectedDurationDay: 0, expectedDuration: 5 }, '5 min'],
  [{ expectedDuration: null }, ''],
])('expected duration %j: "%s"', (item, expected) => {
  setLanguage(1);
  expect(getExpectedDurationText(item)).toBe(expected);
});

test('whole hours, minutes and seconds', () => {
  expect(momentFromSeconds(27 * hour + 125.7)).toEqual([27, 2, 5]);
});

test.each([-180, 300])('an offset of %d minutes moves a date to earlier', (offset) => {
  const date = new Date('2026-03-01T12:00:00Z');
  date.getTimezoneOffset = () => offset;
  expect(date.getTime() - removeTimezoneOffset(date).getTime()).toBe(Math.abs(offset) * 60_000);
});
