import type { PdfContent } from './pdfContent';

/*
 * To find a page, the library looks at each page before it, unless the list of pages has counted
 * groups. Many programs write one plain list: in a large document its pages lie far apart, and each
 * look is a request of its own. As a PDF can be changed by adding to its end, such a document gets
 * the same list in groups of one there: then only the page itself is looked at.
 */

/** Bytes of a document that is worth it. */
const large = 4 * 1024 * 1024;
/** Bytes; no list of a document's objects or pages is longer. */
const longest = 1024 * 1024;

/** Each letter is a byte. */
const decode = (bytes: Uint8Array) =>
  Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');

const readerOf = ({ length, read }: PdfContent) =>
  /** What is there from this place on, up to where it fits the pattern. */
  async function match(place: number, pattern: RegExp): Promise<RegExpExecArray | undefined> {
    for (let size = 32 * 1024; place < length && size <= longest; size *= 4) {
      const found = pattern.exec(decode(await read(place, Math.min(place + size, length))));
      if (found || place + size >= length) return found ?? undefined;
    }
    return undefined;
  };

/** Adds the places of the objects that are not known from a later table. */
function readTable(table: string, places: Map<number, number>): void {
  let next = 0;
  for (const [, first, state] of table.matchAll(/(\d+) +\d+(?: *([nf]))?/g)) {
    if (!state) next = Number(first);
    else if (!places.has(next++)) places.set(next - 1, Number(first));
  }
}

async function groupedPages(content: PdfContent): Promise<string | undefined> {
  const { length } = content;
  const match = readerOf(content);
  const end = await match(length - 1024, /startxref\s+(\d+)\s+%%EOF\s*$/);
  const start = Number(end?.[1]);
  const places = new Map<number, number>();
  let trailer = '';
  for (let place: number | undefined = start; place;) {
    const found = await match(place, /^\s*xref\s([^t]*)trailer\s*<<(.*?)>>\s*startxref/s);
    // The other form of the table is compressed, and so are the pages then.
    if (!found) return undefined;
    const [, table = '', values = ''] = found;
    readTable(table, places);
    trailer ||= values;
    place = Number(/\/Prev\s+(\d+)/.exec(values)?.[1]);
  }

  const readObject = async (number: number) =>
    (await match(places.get(number) ?? length, /^\s*\d+ \d+ obj.*?endobj/s))?.[0] ?? '';
  const reference = (name: string, text: string) =>
    Number(new RegExp(`/${name}\\s+(\\d+) 0 R`).exec(text)?.[1]);
  const number = reference('Pages', await readObject(reference('Root', trailer)));
  const list = await readObject(number);
  const [kids, pages = ''] = /\/Kids\s*\[([\d\sR]*)\]/.exec(list) ?? [];
  const refs = pages.match(/\d+\s+\d+\s+R/g) ?? [];
  if (!kids || Number(/\/Count\s+(\d+)/.exec(list)?.[1]) !== refs.length) return undefined;

  const groups = refs.map((ref) => `<</Type/Pages/Count 1/Kids[${ref}]>>`);
  const object = `\n${list.trim().replace(kids, () => `/Kids[${groups.join('')}]`)}\n`;
  const rest = trailer.replace(/\/(Prev|XRefStm)\s+\d+/g, '');
  return [
    object,
    `xref\n${number} 1\n${String(length + 1).padStart(10, '0')} 00000 n \n`,
    `trailer\n<<${rest}/Prev ${start}>>\nstartxref\n${length + object.length}\n%%EOF\n`,
  ].join('');
}

export async function withGroupedPages(content: PdfContent): Promise<PdfContent> {
  const { length } = content;
  const text = length > large && (await groupedPages(content));
  if (!text) return content;
  const added = Uint8Array.from(text, (letter) => letter.charCodeAt(0));
  return {
    length: length + added.length,
    async read(begin, end) {
      const own = begin < length ? await content.read(begin, Math.min(end, length)) : [];
      const more = added.subarray(Math.max(0, begin - length), Math.max(0, end - length));
      const bytes = new Uint8Array(own.length + more.length);
      bytes.set(own);
      bytes.set(more, own.length);
      return bytes;
    },
  };
}
