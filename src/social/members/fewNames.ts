import { comma } from '@/core/text';

/** How many people are drawn before the others are only counted. */
export const mostPhotos = 6;
const mostNames = 3;

/**
 * What stands before each of the first names, and after the last: "A", "A and B", "A, B and C",
 * "A, B, C... +4".
 */
export function joiners(count: number, and: string): { before: string[]; after: string } {
  const shown = Math.min(count, mostNames);
  const before = Array.from({ length: shown }, (_, place) => {
    if (place === 0) return '';
    return place === count - 1 ? ` ${and} ` : comma;
  });
  if (count <= mostNames) return { before, after: '' };
  return { before, after: count > 99 ? '+99' : `... +${count - mostNames}` };
}

/** The last circle of a row of photos; `total` where more people are known of than loaded. */
export function restOf(loaded: number, total = 0): string {
  if (loaded <= mostPhotos) return '';
  return total > 99 ? '+99' : `+${loaded - mostPhotos}`;
}
