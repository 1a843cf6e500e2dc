import { actuatedNormalize } from '../sizes';
import { headerEdge } from './edge';

/** Words at the ends of a header are in the way of its title from this part of its width on. */
const widestWords = 1 / 4;
export const wordsSize = actuatedNormalize(16);

/** No title gets smaller than this to stay on one line. */
const smallestLine = actuatedNormalize(15);
const gap = 16;

/** How wide a text is, in parts of its font's size: about, and rather too much. */
function widthOf(text: string): number {
  let width = 0;
  for (const letter of text) {
    if (letter === ' ') width += 0.3;
    else if (letter >= '\u2e80') width += 1.05;
    else width += /\p{Lu}|[\u0530-\u058f\u10a0-\u10ff\u1c90-\u1cbf]/u.test(letter) ? 0.72 : 0.59;
  }
  return width;
}

/** The size at which words fit at an end of a header. */
export const sizeOfWords = (words: string, width: number, size = wordsSize): number =>
  Math.min(size, (width * widestWords) / widthOf(words));

/** The size at which a title fits: on one line if it stays readable, else its longest word. */
export function sizeOfTitle(title: string, size: number, room: number): number {
  const longest = Math.max(...title.split(/\s+/).map(widthOf));
  return Math.min(size, Math.max(room / widthOf(title), Math.min(smallestLine, room / longest)));
}

/** What words at the ends leave for the title, which stands in the middle. */
export function roomBetween(width: number, ends: (string | undefined)[]): number | undefined {
  const widths = ends.flatMap((words) => (words ? widthOf(words) * sizeOfWords(words, width) : []));
  if (widths.length === 0) return undefined;
  return width - 2 * (headerEdge + Math.max(...widths) + gap);
}
