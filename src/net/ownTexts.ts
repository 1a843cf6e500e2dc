import { decodeHTML } from 'entities';
import { store } from '@/core/store';
import { htmlWords } from '@/core/text/htmlWords';
import { mayBeSince } from './repeats';

/** A text with what is attached, as it is sent or as a server tells it. */
export interface WrittenText {
  /** HTML. */
  body?: string;
  /** Embed code. */
  video?: string | null;
  files?: readonly (number | null | undefined)[];
}

export interface FoundText extends WrittenText {
  author?: number;
  date?: string;
}

/** Servers write the same text in other marks, and number missing files 0 or -1. */
const contentOf = ({ body, video, files = [] }: WrittenText): string =>
  JSON.stringify([
    htmlWords(body).replace(/\s+/g, ' '),
    /https?:[^"'\s<>]+/.exec(decodeHTML(video ?? ''))?.[0] ?? '',
    files.filter((id) => Number(id) > 0).sort(),
  ]);

/** Whether the user wrote this text, not before the time. */
export function isOwnText(text: WrittenText, since: number): (found: FoundText) => boolean {
  const me = store.getState().loginInfo.data?.userID;
  const content = contentOf(text);
  return (found) =>
    found.author === me && contentOf(found) === content && mayBeSince(found.date, since);
}
