/** Elements of HTML, of formulas, and what Word adds of its own. */
const names = [
  'a|abbr|acronym|address|applet|area|article|aside|audio|b|base|basefont|bdi|bdo|bgsound|big|blink',
  'blockquote|body|br|button|canvas|caption|center|cite|code|col|colgroup|datalist|dd|del|details|dfn',
  'dialog|dir|div|dl|dt|em|embed|fieldset|figcaption|figure|font|footer|form|frame|frameset|h[1-6r]',
  'head|header|hgroup|html|i|iframe|img|input|ins|kbd|label|legend|li|link|main|map|mark|marquee|math',
  'menu|meta|meter|nav|nobr|noembed|noframes|noscript|object|ol|optgroup|option|output|p|param|picture',
  'pre|progress|q|r[bpt]|rtc|ruby|s|samp|script|section|select|small|source|span|strike|strong|style',
  'sub|summary|sup|svg|table|tbody|td|template|textarea|tfoot|th|thead|time|title|tr|track|tt|u|ul|var',
  'video|wbr|xml|xmp',
  'annotation|semantics|m(?:i|n|o|row|frac|sup|sub|subsup|sqrt|root|text|space|table|tr|td|over|under)',
  'm(?:underover|fenced|style|padded|phantom|enclose|multiscripts)',
  '(?:[movw]|st1):[a-z]\\w*',
].join('|');

/**
 * Up to the end of the tag; what stands in quotes may hold any character. Several words without a
 * value are a text, as in "a <b && c> d". The limit keeps hostile texts from being read for ever.
 */
const value = `(?:"[^"]*"|'[^']*'|(?=[^\\s"']))`;
const attributes = `(?:/?>|\\s+(?:[\\w:-]+\\s*)?/?>|[\\s/][^<>=]*(?:=\\s*${value}[^<>=]*){1,99}>)`;
const element = `/?(?:${names})${attributes}`;

/** Word closes some of them with "<!-->". */
const note = '!--(?:(?!<!--(?!>)|-->)[^])*-->|(?:!doctype\\b|!\\[|\\?xml)[^<>]*>';
const unseen = '(script|style)\\b(?:(?!</?\\1\\b)[^])*</\\1\\s*>';

const loose = new RegExp(`<(?!${element}|${note})`, 'gi');
const markup = new RegExp(`<(?:${unseen}|${element}|${note})`, 'gi');

/** Encodes each "<" that begins no tag: `1 < 2`, `List<String>` and `<ali@x.com>` are text. */
export const encodeLooseMarks = (html: string): string => html.replace(loose, '&lt;');

export const removeHtmlTags = (html?: string | null): string =>
  (html ?? '').replace(/<br\s*\/?>/gi, '\n').replace(markup, '');
