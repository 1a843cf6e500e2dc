import { decodeHTML, decodeXML } from 'entities';

const markup = /<(?!br\s*\/?>)[a-z/!?]/i;

/** What a page would show of a text that has no markup but line breaks; nothing for any other. */
export function plainText(htmlText: string, isPlain: boolean): string | undefined {
  const html = isPlain ? htmlText : decodeXML(htmlText);
  if (markup.test(html)) return undefined;
  const lines = html
    .replace(/[ \t\n\r\f]+/g, ' ')
    .replace(/^ | $/g, '')
    .split(/ ?<br ?\/?> ?/i);
  // A break at the very end opens no line.
  if (lines.length > 1 && !lines.at(-1)) lines.pop();
  return decodeHTML(lines.join('\n'));
}
