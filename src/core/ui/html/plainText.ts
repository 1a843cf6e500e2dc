import { decodeHTML, decodeXML } from 'entities';

export interface TextPart {
  text: string;
  bold: boolean;
  italic: boolean;
  underlined: boolean;
}

const simpleTag = /<(\/?)(br|p|div|span|b|strong|i|em|u)\s*\/?>/i;
const markup = /<[a-z/!?]/i;
const looks: Record<string, 'bold' | 'italic' | 'underlined'> = {
  b: 'bold',
  strong: 'bold',
  i: 'italic',
  em: 'italic',
  u: 'underlined',
};
/** Lines from one text to the next where a block begins or ends between them. */
const blocks: Record<string, number> = { div: 1, p: 2 };

/** What a page would show of a text with only the simplest markup; nothing for any other. */
export function plainText(htmlText: string, isPlain: boolean): TextPart[] | undefined {
  const html = isPlain ? htmlText : decodeXML(htmlText);
  // Between two texts stand whether the tag closes, and its name.
  const pieces = html.split(simpleTag);
  if (pieces.some((piece, place) => place % 3 === 0 && markup.test(piece))) return undefined;

  const parts: TextPart[] = [];
  const depth = { bold: 0, italic: 0, underlined: 0 };
  let [breaks, block, gap] = [0, 0, ''];
  for (let place = 0; place < pieces.length; place += 3) {
    const [closing, tag = ''] = pieces.slice(Math.max(place - 2, 0), place);
    const name = tag.toLowerCase();
    const look = looks[name];
    if (look) depth[look] = Math.max(0, depth[look] + (closing ? -1 : 1));
    if (name === 'br') breaks++;
    block = Math.max(block, blocks[name] ?? 0);

    const [, before, text, after] = /^( ?)(.*?)( ?)$/.exec(
      pieces[place]!.replace(/[ \t\n\r\f]+/g, ' '),
    )!;
    gap ||= before!;
    if (!text) continue;
    const lines = '\n'.repeat(parts.length ? Math.max(breaks, block) : breaks);
    const last = parts.at(-1);
    // The line under a word doesn't begin in front of it.
    const isGapBefore = last && !lines && !last.underlined;
    if (isGapBefore) last.text += gap;
    parts.push({
      text: decodeHTML((lines || (last && !isGapBefore ? gap : '')) + text),
      bold: depth.bold > 0,
      italic: depth.italic > 0,
      underlined: depth.underlined > 0,
    });
    [breaks, block, gap] = [0, 0, after!];
  }
  return parts;
}
