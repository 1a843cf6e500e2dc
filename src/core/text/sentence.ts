/** A blank before these would part them from their word. Of the quotation marks, which every
 * language uses its own way, one closes when no word follows it. */
const closing = /^(?:[.,;:!?…)\]،؛؟։。，、；：！？）」』》]|["'“”«»](?![\p{L}\p{N}]))/u;
const opening = /[([¿¡（「『《]$|(?:^|\s)["'“”„«»]$/;

/**
 * The pieces of a sentence with the blanks between them. Some catalogs' pieces bring their own
 * blanks and some don't: between two words stands one, around punctuation only what belongs there.
 */
export function spaced(pieces: readonly (string | undefined)[]): string[] {
  let before = '';
  return pieces.map((piece = '') => {
    const text = piece
      .replace(/^[^\S\n]+|[^\S\n]+$/g, '')
      .replace(/ +(?=[.,](?:\s|$)|[。，、])/g, '')
      .replace(/ {2,}/g, ' ');
    if (!text) return '';
    const isApart = before && !/\n$/.test(before) && !opening.test(before) && !closing.test(text);
    before = text;
    return isApart ? ` ${text}` : text;
  });
}

export const joinPieces = (...pieces: (string | undefined)[]): string => spaced(pieces).join('');
