/** The last four digits; shorter numbers are filled up. */
export const convertIntTo4Digits = (value: number): string =>
  String(value % 10_000).padStart(4, '0');

/** Each UTF-16 unit as four digits, as the server reads it. */
export function encodeLog(text: string): string {
  let digits = '';
  for (let place = 0; place < text.length; place++)
    digits += convertIntTo4Digits(text.charCodeAt(place));
  return digits;
}

/**
 * Characters that four digits can't hold would arrive as others: they travel as references. Only
 * for answers: in a log "#" parts the records.
 */
export const encodeAnswers = (text: string): string =>
  encodeLog(text.replace(/[\u{2710}-\u{10ffff}]/gu, (letter) => `&#${letter.codePointAt(0)};`));
