import type { ExamResultOption } from '../records';

/**
 * What somebody typed, for a text whose entities are decoded before it is drawn: every character by
 * its number, so that none of them is read as markup, an address or the mark of a blank.
 */
export const asMarkup = (typed: string): string =>
  Array.from(typed.replace(/\r\n?/g, '\n'), (character) =>
    character === '\n' ? '&lt;br /&gt;' : `&amp;#${character.codePointAt(0)};`,
  ).join('');

// The exam's code has no room for characters from here on: they are sent by their numbers.
const firstSentByNumber = 10000;
const lastCharacter = 0x10ffff;

/** What somebody typed into an exam, as its result has it. */
export const typedIn = (option?: ExamResultOption): string =>
  (option?.input?.userAnswer ?? '').replace(/&#(\d{5,7});/g, (reference, digits) => {
    const number = Number(digits);
    const isSent = number >= firstSentByNumber && number <= lastCharacter;
    return isSent ? String.fromCodePoint(number) : reference;
  });
