import { endOf, type MentionedText, type MentionItem } from './mentionItem';

export type Typing = 'addedText' | 'deletedText';

/** What an input has changed, in UTF-16 units. */
export interface Edit {
  type: Typing;
  start: number;
  /** Where the replaced stretch ended in the old text. */
  oldEnd: number;
  /** Where the stretch that replaced it ends in the new text. */
  newEnd: number;
}

function sameAtStart(a: string, b: string, atMost: number): number {
  let count = 0;
  while (count < atMost && a[count] === b[count]) count++;
  return count;
}
function sameAtEnd(a: string, b: string, atMost: number): number {
  let count = 0;
  while (count < atMost && a.at(-1 - count) === b.at(-1 - count)) count++;
  return count;
}

/**
 * Tells from the whole new text what was changed. The caret stands behind it: of two equal names it
 * tells which one was deleted. Inputs that don't know their caret leave it out.
 */
export function getCursorPointer(before: string, after: string, caret?: number): Edit {
  const shorter = Math.min(before.length, after.length);
  const behindCaret = after.length - (caret ?? after.length);
  const isBehind =
    caret !== undefined && behindCaret <= shorter && before.endsWith(after.slice(caret));
  const start = sameAtStart(before, after, isBehind ? shorter - behindCaret : shorter);
  const kept = isBehind ? behindCaret : sameAtEnd(before, after, shorter - start);
  const [oldEnd, newEnd] = [before.length - kept, after.length - kept];
  return { type: newEnd > start ? 'addedText' : 'deletedText', start, oldEnd, newEnd };
}

const move = (item: MentionItem, by: number) => ({ ...item, position: item.position + by });

const isBefore = (item: MentionItem, edit: Edit) => endOf(item) <= edit.start;
const isBehind = (item: MentionItem, edit: Edit) => item.position >= edit.oldEnd;

/** Who deletes a part of a name deletes it whole. */
export function withWholeNames(items: readonly MentionItem[], edit: Edit): Edit {
  const touched = items.filter((item) => !isBefore(item, edit) && !isBehind(item, edit));
  const [first, last] = [touched[0], touched.at(-1)];
  if (edit.type !== 'deletedText' || !first || !last) return edit;
  const start = Math.min(edit.start, first.position);
  return { ...edit, start, oldEnd: Math.max(edit.oldEnd, endOf(last)), newEnd: start };
}

/** Moves the mentions with their names. Who writes into a name makes it plain text. */
export function onChangeMentionableText(
  { text, items }: MentionedText,
  changed: string,
  edit: Edit,
): MentionedText {
  const by = edit.newEnd - edit.oldEnd;
  return {
    text:
      text.slice(0, edit.start) + changed.slice(edit.start, edit.newEnd) + text.slice(edit.oldEnd),
    items: items.flatMap((item) =>
      isBefore(item, edit) ? [item] : isBehind(item, edit) ? [move(item, by)] : [],
    ),
  };
}

/** Puts the mention in the place of what was typed to find it. */
export function addMentionIntoText(
  { text, items }: MentionedText,
  mention: MentionItem,
  end: number,
): MentionedText {
  const { position: start, label } = mention;
  const by = label.length - (end - start);
  return {
    text: text.slice(0, start) + label + text.slice(end),
    items: [
      ...items.filter((item) => item.position < start),
      mention,
      ...items.filter((item) => item.position >= end).map((item) => move(item, by)),
    ],
  };
}
