import { useEffect, useRef, useState } from 'react';
import { usePages, type Batch } from '@/core/ui/usePages';
import { useSearch } from '@/core/ui/useSearch';

interface Options<T> {
  keyOf: (item: T) => unknown;
  /** What is there already: the list goes on after it. */
  stored: readonly T[];
  /** Ids of what the user may have added to the entries. */
  ownIds?: (items: readonly T[]) => readonly unknown[];
  /** Gets the first page, when nothing was stored. */
  keep?: (items: readonly T[]) => void;
  /** Another press of the search key within this time takes the place of the one before. */
  searchDelay?: number;
  /** Between two later pages. */
  pause?: number;
}

const take = 20;

/** Pages of a list in a group that is searched with the search key, not while somebody types. */
export function useGroupPages<T>(
  fetch: (skip: number, take: number, keyword: string) => Promise<Batch<T>>,
  { keyOf, stored, ownIds, keep, searchDelay = 0, pause = 1000 }: Options<T>,
) {
  const [isSearching, setSearching] = useState(false);
  const presses = useRef(0);
  const search = useSearch({
    search: async () => {
      const press = presses.current;
      await pages.refresh();
      if (press === presses.current) setSearching(false);
    },
    shortest: Infinity,
    delay: searchDelay,
  });
  const [hasSearched, setSearched] = useState(false);
  const isKept = useRef(stored.length > 0);

  const load = async (skip: number, count: number, keyword: string) => {
    // A refresh takes what is typed, too: if it finds nothing, the field is the only way back.
    if (keyword) setSearched(true);
    const page = await fetch(skip, count, keyword);
    if (!isKept.current) keep?.(page.items);
    isKept.current = true;
    return page;
  };
  const pages = usePages(load, {
    take,
    keyOf,
    ownIds,
    question: search.keyword,
    pause,
    stored: stored.length > 0 ? stored : undefined,
    goesOn: true,
  });
  const { refresh } = pages;
  useEffect(() => {
    if (!isKept.current) void refresh();
  }, [refresh]);

  const submit = () => {
    presses.current++;
    setSearched(true);
    setSearching(true);
    if (searchDelay) search.searchSoon();
    else search.searchNow();
  };
  /** A list that was never there has nothing to search. */
  const isSearchable = hasSearched || Boolean(pages.items?.length);
  return { pages, search, submit, isSearchable, isSearching };
}
