import type { PdfPages } from './records';

type Naming = Omit<PdfPages, 'totalPageNumber'>;

/** The name may end with a digit of its own, so it goes first. */
export function pageNumber(reference: string | undefined, name: string): number {
  const isOwn = name !== '' && reference?.startsWith(name);
  return Number.parseInt(
    (isOwn ? reference?.slice(name.length) : reference?.split('_').pop()) ?? '',
    10,
  );
}

/** From pages that are counted from 0. */
export const referenceIn = ({ name, pageNumberStartsOn }: Naming, page: number): string =>
  `${name}${page + pageNumberStartsOn}`;

/** Counted from 0, each once. */
export const pagesCalled = (
  { name, pageNumberStartsOn }: Naming,
  references: readonly string[],
): number[] => {
  const pages = references.map((reference) => pageNumber(reference, name) - pageNumberStartsOn);
  return [...new Set(pages)].filter((page) => page >= 0);
};

/** Of a hundred. */
export const percentRead = ({ length }: readonly unknown[], pages: number): number =>
  pages ? Math.round((100 * length) / pages) : 0;
