import { getProgressConsts } from '@/core/enumerations';
import { acceptLanguage, language, replaceWith } from '@/core/language';
import { momentFromSeconds } from '@/core/text';
import type { CourseStats } from '@/net/records';

export type Kind = keyof ReturnType<typeof getProgressConsts>;

/** The seconds that went into each kind of content, most first. */
export function timeByKind(stats: CourseStats): [Kind, number][] {
  const kinds = Object.keys(getProgressConsts()) as Kind[];
  return kinds
    .map((kind): [Kind, number] => [kind, stats[kind]])
    .sort(([, one], [, other]) => other - one);
}

/** Numbers and their units, to be written in different sizes. */
export function timeParts(seconds: number): [string, string][] {
  const { hourShort, minuteShort } = language;
  const [hours, minutes] = momentFromSeconds(seconds);
  if (!hours && !minutes) return [['< 1', minuteShort]];
  const parts: [number, string][] = [
    [hours, hourShort],
    [minutes, minuteShort],
  ];
  return parts.filter(([count]) => count > 0).map(([count, unit]) => [String(count), unit]);
}

const russian = { one: 'Курс', few: 'Курса', many: 'курсов' };

/** Whether the texts are in this language, by its two letters. */
export const isShownIn = (code: string) => acceptLanguage().startsWith(code);

function russianCourses(count: number): string | undefined {
  if (count === 1) return russian.one;
  return count === 2 || count === 3 ? russian.few : undefined;
}

export function courseWord(count: number): string {
  const { course } = language;
  if (isShownIn('en')) return `${course}(s)`;
  return (isShownIn('ru') && russianCourses(count)) || course;
}

export function expiredLine(count: number): string {
  // Only the English and the Russian text have a place for the word.
  const word = isShownIn('ru')
    ? (russianCourses(count) ?? russian.many)
    : count > 1
      ? 'courses'
      : 'course';
  return replaceWith(language.didntComplateText, word).replace('{@param1}', String(count));
}
