/** Reads text that is written as two hexadecimal digits a character. */
export const hexToString = (text?: string | null): string =>
  (text ?? '').replace(/..?/g, (digits) => String.fromCharCode(parseInt(digits, 16)));
