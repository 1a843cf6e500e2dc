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

/** Up to the end of the tag; what stands in quotes may hold any character. */
const attributes = `[^<>=]*(?:=\\s*(?:"[^"]*"|'[^']*'|(?=[^\\s"']))[^<>=]*)*`;

const element = `/?(?:${names})(?:(?=[\\s/])${attributes})?>`;
const note = '!--|!doctype\\b|!\\[|\\?xml';

const loose = new RegExp(`<(?!${element}|${note})`, 'gi');
const known = new RegExp(`<(?:${element}|(?:${note})[^>]*>)`, 'gi');

/** Encodes each "<" that begins no tag: `1 < 2`, `List<String>` and `<ali@x.com>` are text. */
export const encodeLooseMarks = (html: string): string => html.replace(loose, '&lt;');

export const withoutTags = (html: string): string => {
  // Looking no further than the last ">" keeps this linear.
  const end = html.lastIndexOf('>') + 1;
  return html.slice(0, end).replace(known, '') + html.slice(end);
};
