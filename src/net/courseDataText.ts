import type { VideoPutParams } from './records';

const lineEnd = '\r\n';

export const asLines = (values: VideoPutParams): VideoPutParams => ({
  lessonStatus: values.lessonStatus + lineEnd,
  lessonLocation: values.lessonLocation + lineEnd,
  score: values.score + lineEnd,
  time: values.time + lineEnd,
  date: values.date + lineEnd,
});

/** The servers read exactly this text, down to its last, unfinished line. */
export const videoDataText = (data: VideoPutParams): string =>
  [
    `[core]${lineEnd}`,
    `lesson_status=${data.lessonStatus}`,
    `lesson_location=${data.lessonLocation}`,
    `score=${data.score}`,
    `time=${data.time}`,
    `[core_lesson]${lineEnd}${lineEnd}`,
    `date=${data.date}`,
    '[objectives_status]\n  ',
  ].join('');

/** The stored progress: the keys of the core section are in upper case. */
export type CourseData = Partial<Record<string, string>>;

/** Servers may also hold "NaN" and "Infinity": such values say nothing. */
export function numberIn(text = ''): number {
  const number = Number.parseFloat(text);
  return Number.isFinite(number) ? number : 0;
}

/** All sections after the first heading as one record. */
export function readVideoData(text: string): CourseData {
  const [, core] = text.split('[core]');
  if (core === undefined) throw new Error('The course data has no core section.');
  const lines = core.split(/[\r\n]+/).filter((line) => line.includes('='));
  return Object.fromEntries(lines.map((line) => line.split('=').slice(0, 2)));
}
