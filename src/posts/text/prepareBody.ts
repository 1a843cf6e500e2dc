import { decodeHTML, decodeXML } from 'entities';
import { customBrConvert } from '@/core/text';
import { cleanHtml } from '@/core/text/cleanHtml';
import { mapMentions, type Mention } from './mentionMarkup';

/** How a text is stored: as HTML with mentions, or as a plain text whose markup may be encoded. */
export type BodyForm = 'html' | 'plain';

const lineBreak = '<div id="custom-br"></div>';
const emptyLine = '<div id="custom-br-space"></div>';
const br = '<br />';

const mark = '![{*-*}]!';
const beforeMention = `mention${mark}`;

const convertMentionTags = (text: string): string =>
  mapMentions(
    text,
    (between) => between,
    ({ type, referenceID, name, id }) =>
      `<span class="${beforeMention}${[type, referenceID, id].join(mark)}">@${name}</span>`,
  ).join('');

/** The mention that an element stands for. */
export function mentionOf(className = ''): Mention | undefined {
  if (!className.startsWith(beforeMention)) return undefined;
  const [type = '', referenceID = '', id = ''] = className.slice(beforeMention.length).split(mark);
  return { type, referenceID, id };
}

/** Changes what is read, and leaves the tags alone. */
const inTexts = (html: string, change: (text: string) => string) =>
  html.replace(/<[^>]*>|[^<]+/g, (piece) => (piece.startsWith('<') ? piece : change(piece)));

/** Lines that somebody typed. In HTML, a line feed beside a tag only sets its source apart. */
const withLines = (text: string, form: BodyForm) =>
  text.replace(form === 'plain' ? /(?<!\s)\s*\n\s*/g : /(?<=\S)[^\S\n]*\n\s*(?=\S)/g, br);

/** Old tags that the renderer leaves out together with their text. */
const inNewTags = (html: string) =>
  html
    .replace(/<(\/?)font\b/g, '<$1span')
    .replaceAll('<center', '<div style="text-align:center"')
    .replaceAll('</center', '</div');

/**
 * The text as the renderer takes it. It is cleaned before the marks of mentions and line breaks are
 * put in: cleaning takes ids and classes away.
 */
export function prepareBody(text: string, form: BodyForm): string {
  const isHtml = form === 'html';
  // Comments are kept with their marks.
  const source = isHtml
    ? text.replaceAll(lineBreak, br).replaceAll(emptyLine, '')
    : decodeXML(text);
  const readable = inTexts(inNewTags(cleanHtml(source)), (piece) => {
    const lines = withLines(piece, form);
    return isHtml ? convertMentionTags(lines) : lines;
  });
  // A paragraph would end at the mark of a line break, and lose its alignment there.
  const blocks = readable.replace(/<(\/?)p(?=[\s>])/g, '<$1div');
  return customBrConvert(blocks.replaceAll(br, lineBreak));
}

/** The lines of a prepared text that holds nothing else. */
export function linesOnly(body: string): string | undefined {
  const text = body.replaceAll(emptyLine, '').replaceAll(lineBreak, '\n');
  if (text.includes('<')) return undefined;
  const lines = text.split('\n').map((line) => line.replace(/\s+/g, ' ').trim());
  return decodeHTML(lines.filter(Boolean).join('\n'));
}
