import { languageTypes, setLanguage } from '@/core/language';
import { courseDateText } from './CourseDatesCard';

beforeAll(() => setLanguage(languageTypes.english));

test.each([
  ['2026-03-29T02:30:00', '2100-01-01T00:00:00', 'No time constraint to take the course'],
  ['2026-03-28T09:05:00', '2026-03-28T17:30:00', '28 March 2026  09:05 - 28 March 2026  17:30'],
  [null, '2026-04-02T01:00:00', '02 April 2026  01:00'],
])('a course from %s to %s', (StartDate, EndDate, text) => {
  expect(courseDateText({ StartDate, EndDate }).replaceAll('\u00a0', ' ')).toBe(text);
});
