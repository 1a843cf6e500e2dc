import type { ReadingSettings } from './readingSettings';

export interface PdfPageItem {
  /** The page, counted from 1. */
  label: number;
  /** The same, counted from 0. */
  value: number;
  readed: boolean;
  /** It can't be opened yet. */
  isLocked: boolean;
}

interface Reading {
  /** Counted from 1. */
  activePage: number;
  totalPageNumber: number;
  /** Counted from 0. */
  readedArray: readonly number[];
  /** None when nobody could tell them: then nothing is locked, and no page is listed. */
  settings: ReadingSettings | null;
}

/** A page opens when the one before it has been read. */
export function pageItems({ totalPageNumber, readedArray, settings }: Reading): PdfPageItem[] {
  if (!settings) return [];
  const read = new Set(readedArray);
  return Array.from({ length: totalPageNumber }, (_, value) => ({
    label: value + 1,
    value,
    readed: read.has(value),
    isLocked: !settings.navigationEnabled && !read.has(value) && !read.has(value - 1),
  }));
}

export const getNewStatesNavigationButtonVisiblity = (
  { activePage, totalPageNumber }: Reading,
  list: readonly PdfPageItem[],
) => ({
  hasBack: activePage > 1,
  hasNext: activePage < totalPageNumber && !list[activePage]?.isLocked,
});

export const canOpen = (page: number, pages: number, list: readonly PdfPageItem[]): boolean =>
  Number.isInteger(page) && page >= 1 && page <= pages && !list[page - 1]?.isLocked;
