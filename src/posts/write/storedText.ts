import { decodeHTML, decodeXML, escapeText } from 'entities';
import { removeHtmlTags } from '@/core/text';
import { mapMentions } from '../text/mentionMarkup';
import { endOf, standsIn, type MentionedText, type MentionItem } from './mentionItem';

/** Nobody sees it; it keeps a typed text that looks like a stored mention from being read as one. */
const joiner = '\u2060';

const withoutMentions = (text: string) => text.replace(/@\[(?=\d)/g, `@${joiner}[`);

/** A text that is shown letter by letter, as part of one that holds marks. */
export const asStored = (typed: string): string => escapeText(withoutMentions(typed));
/** The same for a plain text of a wall, whose marks may be encoded. */
export const storePlainBody = (body: string): string => withoutMentions(decodeXML(body));

const read = (stored: string) => decodeHTML(removeHtmlTags(stored)).replaceAll(`@${joiner}[`, '@[');

function mentionTag({ type, referenceID, label, uuid, id }: MentionItem): string {
  // Readers would take these for the end of the name.
  const name = label.slice(1).replace(/[#\]]/g, '');
  return name ? `@[${type}#${referenceID}#${escapeText(name)}#${uuid}#${id}]` : asStored(label);
}

/** The text as the server keeps it: one paragraph with the marks of the mentions. */
export function handleBodyMentions(text: string, items: readonly MentionItem[]): string {
  let end = 0;
  let stored = '';
  for (const item of items) {
    if (item.position < end || !standsIn(text, item)) continue;
    stored += asStored(text.slice(end, item.position)) + mentionTag(item);
    end = endOf(item);
  }
  return `<p>${stored}${asStored(text.slice(end))}</p>`;
}

const lineBreaks = /<div id="custom-br(?:-space)?"><\/div>|<br\s*\/?>/gi;
const blocks = /<p(?:\s[^>]*)?>([^]*?)<\/p>|<([uo]l)(?:\s[^>]*)?>([^]*?)<\/\2>/gi;
const listItems = /<li(?:\s[^>]*)?>([^]*?)<\/li>/gi;

function linesOf(html: string): string[] {
  const lines: string[] = [];
  let end = 0;
  const addLoose = (start: number) => {
    const loose = html.slice(end, start).trim();
    if (removeHtmlTags(loose).trim()) lines.push(loose);
  };
  for (const match of html.matchAll(blocks)) {
    const [whole, paragraph, , list] = match;
    addLoose(match.index);
    if (list === undefined) lines.push(paragraph ?? '');
    else for (const [, item] of list.matchAll(listItems)) lines.push(` - ${item}`);
    end = match.index + whole.length;
  }
  if (end === 0) return [html];
  addLoose(html.length);
  return lines;
}

/** A stored text as it is edited. */
export function readStoredText(stored: string): MentionedText {
  const items: MentionItem[] = [];
  let text = '';
  mapMentions(
    linesOf(stored.replace(lineBreaks, '\n')).join('\n'),
    (between) => void (text += read(between)),
    ({ name, ...mention }) => {
      const label = `@${read(name)}`;
      items.push({ ...mention, label, position: text.length });
      text += label;
    },
  );
  return { text, items };
}
