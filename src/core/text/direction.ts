import { isRTL } from '@/platform/direction';

const mark = '\u200f';
const firstLetter = /\p{L}/u;
const rightToLeftLetter = /[\p{Script=Arabic}\p{Script=Hebrew}]/u;

/** Lines run as their first letter does; mere numbers from left to right, unless this comes first. */
export const towardsEnd = isRTL ? mark : '';

/** Whether a text of the app's language begins with a foreign word, which would turn it around. */
export const isTurnedAround = (text: string): boolean =>
  isRTL && rightToLeftLetter.test(text) && !rightToLeftLetter.test(firstLetter.exec(text)![0]);

/**
 * Around figures that belong together. They are read from the left in every language, but blanks
 * between them would turn them around in a text from right to left.
 */
export const [figuresBegin, figuresEnd] = isRTL ? ['\u2066', '\u2069'] : ['', ''];

/** "4 / 6", "12 : 05", "2.40 MB" */
export const figures = (text: string): string => figuresBegin + text + figuresEnd;

const joined = (separator: string) => (parts: readonly (string | null | undefined)[]) => {
  // A number behind a foreign word would else belong to it.
  const text = parts.filter(Boolean).join(separator + towardsEnd);
  return text && towardsEnd + text;
};

/** "Video - 12 min", "05 Mar 09:00 - 05 Mar 17:00"; only the parts that are there. */
export const withDashes = joined(' - ');

export const comma = isRTL ? '، ' : ', ';

/** "Room 1, Harbour House" */
export const withCommas = joined(comma);
