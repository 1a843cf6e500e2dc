import {
  addMentionIntoText,
  getCursorPointer,
  onChangeMentionableText,
  withWholeNames,
} from './edits';
import type { MentionedText, MentionItem } from './mentionItem';
import {
  isWithin,
  mentionChar,
  shiftSearchCursorIfNeeded,
  startsSearch,
  wordIn,
  type SearchRange,
} from './searchRange';

/** What somebody is writing, and whom they may be looking for. */
export interface Writing extends MentionedText {
  caret: number;
  range?: SearchRange;
}

/** Who or what can be mentioned. */
export interface Suggestion {
  id: string;
  type: number;
  referenceID: number;
  label: string;
  imageUrl: string;
}

/** Takes the whole new text of the input, and its caret where that is known. */
export function type(writing: Writing, changed: string, at?: number): Writing {
  if (changed === writing.text) return writing;
  const edit = withWholeNames(writing.items, getCursorPointer(writing.text, changed, at));
  const next = onChangeMentionableText(writing, changed, edit);
  const range = startsSearch(next.text, edit)
    ? { start: edit.start, end: edit.start + 1 }
    : writing.range && shiftSearchCursorIfNeeded(writing.range, edit);
  return { ...next, caret: edit.newEnd, range };
}

/** The word that is looked for, while the caret is in it. */
export const soughtWord = ({ text, range, caret }: Writing): string | undefined =>
  range && isWithin(range, caret) ? wordIn(text, range) : undefined;

const randomGroup = () =>
  Math.floor(65_536 * (1 + Math.random()))
    .toString(16)
    .slice(1);
export const generateUUID = (): string =>
  [2, 1, 1, 1, 3].map((groups) => Array.from({ length: groups }, randomGroup).join('')).join('-');

export function addMention(writing: Writing, suggestion: Suggestion): Writing {
  const { range } = writing;
  if (!range) return writing;
  const { id, type: kind, referenceID } = suggestion;
  const mention: MentionItem = {
    uuid: generateUUID(),
    id,
    type: kind,
    referenceID,
    label: mentionChar + suggestion.label,
    position: range.start,
  };
  const next = addMentionIntoText(writing, mention, range.end);
  return { ...next, caret: range.start + mention.label.length };
}
