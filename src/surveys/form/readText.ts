import { fixUmlauts, isHtml } from '@/core/text';

const lineEnd = /<br \/>|<\/div>/g;
const simpleTags = /<\/?(?:span|strong|div)>/g;
const sheets = /<style[\s\S]*style>/;

export interface ReadText {
  text: string;
  isHtml: boolean;
}

/** Most texts of a survey need no page of their own, however they are wrapped. */
export function readText(text: string): ReadText {
  if (!isHtml(text)) return { text, isHtml: false };
  const plain = fixUmlauts(text)
    .replace(sheets, '')
    .replace(lineEnd, '\n')
    .replace(simpleTags, '')
    .replace(/\n+$/, '');
  return isHtml(plain) ? { text, isHtml: true } : { text: plain, isHtml: false };
}
