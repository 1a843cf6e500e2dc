/** How a mention is stored within a text: `@[type#referenceID#name#uuid#id]`. */
const storedMention = /@\[(\d+)#(\d+)#([^#\]]+)#([^#\]]+)#(\d+)\]/g;

/** What a mention leads to, and its own id, as the stored text has them. */
export interface Mention {
  type: string;
  referenceID: string;
  id: string;
}
export interface StoredMention extends Mention {
  name: string;
  uuid: string;
}

/** Gives each mention of a stored text, and what stands between them, to be made into one piece. */
export function mapMentions<T>(
  text: string,
  ofText: (text: string) => T,
  ofMention: (mention: StoredMention) => T,
): T[] {
  const pieces: T[] = [];
  let end = 0;
  for (const match of text.matchAll(storedMention)) {
    const [whole, type = '', referenceID = '', name = '', uuid = '', id = ''] = match;
    pieces.push(ofText(text.slice(end, match.index)));
    pieces.push(ofMention({ type, referenceID, name, uuid, id }));
    end = match.index + whole.length;
  }
  return [...pieces, ofText(text.slice(end))];
}
