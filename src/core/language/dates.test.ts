/*
 * Checks the date locales that importing './dates' loads, through the `dates` names of the
 * language table. One run goes over each language but English, whose own relative times hold the
 * "ago" that betrays a fallback; the other compares exact texts for six languages.
 */
import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { languageWords } from '@/l10n/catalog';
import './dates';
import { languages } from './languages';

dayjs.extend(relativeTime);

const now = dayjs('2026-03-05T10:00:00');
const ago = (locale: string, days: number) => now.subtract(days, 'day').locale(locale).from(now);

test.each(languageWords.filter((word) => word !== 'english'))('dates speak %s', (word) => {
  const { dates } = languages[word];
  // An unknown locale name raises no error in day.js, so the registration itself is looked up.
  expect(dayjs.Ls[dates]?.name).toBe(dates);
  expect(ago(dates, 5)).not.toMatch(/ago|undefined/);
  expect(now.locale(dates).format('DD.MM.YYYY HH:mm')).toBe('05.03.2026 10:00');
});

test.each([
  ['bosnian', 'prije dan', 'prije 2 dana', 'prije 21 dan'],
  ['croatian', 'prije dan', 'prije 2 dana', 'prije 21 dan'],
  ['romanian', 'acum o zi', 'acum 2 zile', 'acum 21 de zile'],
  ['georgian', 'ერთი დღის წინ', '2 დღის წინ', '21 დღის წინ'],
  ['makedonian', 'пред ден', 'пред 2 дена', 'пред 21 ден'],
  ['arabic', 'منذ يوم', 'منذ يومين', 'منذ 21 يومًا'],
] as const)('%s counts the days', (word, ...texts) => {
  expect([1, 2, 21].map((days) => ago(languages[word].dates, days))).toEqual(texts);
});
