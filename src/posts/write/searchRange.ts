import type { Edit } from './edits';

export const mentionChar = '@';

/** From the "@" that somebody typed to the end of what they look for. */
export interface SearchRange {
  start: number;
  end: number;
}

export const wordIn = (text: string, { start, end }: SearchRange): string =>
  text.slice(start + 1, end);

const isBlank = (character = '') => /^\s?$/.test(character);

/** A "@" that stands alone begins a search. */
export const startsSearch = (text: string, { type, start }: Edit): boolean =>
  type === 'addedText' &&
  text[start] === mentionChar &&
  isBlank(text[start - 1]) &&
  isBlank(text[start + 1]);

export const isWithin = ({ start, end }: SearchRange, place: number): boolean =>
  // Phones tell of the caret before they tell of the letter that moved it.
  start < place && place <= end + 1;

/** The range after an edit; none when its "@" is gone. */
export function shiftSearchCursorIfNeeded(
  { start, end }: SearchRange,
  edit: Edit,
): SearchRange | undefined {
  const by = edit.newEnd - edit.oldEnd;
  if (edit.oldEnd <= start) return { start: start + by, end: end + by };
  if (edit.start <= start) return undefined;
  if (edit.start > end) return { start, end };
  return { start, end: Math.max(end, edit.oldEnd) + by };
}
