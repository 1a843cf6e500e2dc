import { editionConfig } from '../edition';

const tagOrEntity = /<[a-z]+[0-9]?(?:\s+[^\s=<>"'/]+=(?:"[^"]*"|'[^']*'))*\s*\/?>|&#?[a-z0-9_]+;/i;
export const isHtml = (text: string): boolean => tagOrEntity.test(text);

const replaceInOrder = (text: string, pairs: readonly (readonly [string, string])[]) =>
  pairs.reduce((result, [from, to]) => result.replaceAll(from, to), text);

const umlauts = [
  ['&ouml;', 'ö'],
  ['&uuml;', 'ü'],
  ['&Ouml;', 'Ö'],
  ['&Uuml;', 'Ü'],
  ['&nbsp;', ' '],
  ['&ccedil;', 'ç'],
  ['&hellip;', '...'],
] as const;
export const fixUmlauts = (text: string): string => replaceInOrder(text, umlauts);

// The ampersand comes first: some stored texts were encoded twice.
const entities = [
  ['&amp;', '&'],
  ['&apos;', "'"],
  ['&#x27;', "'"],
  ['&#x2F;', '/'],
  ['&#39;', "'"],
  ['&#47;', '/'],
  ['&lt;', '<'],
  ['&gt;', '>'],
  ['&nbsp;', ' '],
  ['&quot;', '"'],
] as const;
export const decodeHTMLEntities = (text: string): string => replaceInOrder(text, entities);

/** Keeps line feeds and the Latin letters. */
export const removeCharactersFromString = (text: string): string =>
  text.replace(/[^\n\u0020-\u01c0]/g, '');

const lineBreak = '<div id="custom-br"></div>';
const emptyLine = '<div id="custom-br-space"></div>';

/** Tells the empty lines of a post from its line breaks, which are drawn differently. */
export const customBrConvert = (html: string): string =>
  html
    .split(lineBreak)
    .map((piece) => (piece ? piece + lineBreak : emptyLine))
    .join('');

export const htmlAreaStyles = () => ({
  p: { margin: 0 },
  ul: { margin: 0 },
  ol: { margin: 0 },
  li: { margin: 0 },
});

/** Completes the address of a question's picture; one that stands in the text itself has none. */
export const fixExamQuestionImg = (html: string): string =>
  html.includes('http')
    ? html
    : html.replace(/src="(?!data:)/, (attribute) => attribute + editionConfig.imageBaseUrl);

export function isJsonString(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

// After the "@", single foreign characters are let through between the usual ones; written so that
// a long text is refused without being tried in every division.
const mail =
  /^[\w.-]+@(?:(?:[a-z0-9.-]+[^a-z0-9.\n\r\u2028\u2029-])*[a-z0-9.-]{2,}|(?:[a-z0-9.-]+[^a-z0-9.\n\r\u2028\u2029-])+\.?)\.[a-z0-9.-]{2,4}$/i;
export const isMail = (text: string): boolean => mail.test(text);

export function getDomainFromUrl(address: string): string {
  const start = address.indexOf('://');
  return address.slice(start < 0 ? 0 : start + 3).split('/', 1)[0] ?? '';
}
