import { useCallback, useEffect, useRef, useState } from 'react';
import { editionConfig } from '../edition';

interface Options {
  /** Asks for the list anew. */
  search: (keyword: string) => unknown;
  /** The fewest letters that are searched for while somebody types. */
  shortest?: number;
  delay?: number;
}

/**
 * What somebody types to search a list. The search comes due when they pause, if they have typed
 * enough; `searchNow` and `clear` don't wait, and take the place of what was due.
 */
export function useSearch({ search, shortest = 3, delay = editionConfig.searchTimeOut }: Options) {
  const [text, setText] = useState('');
  const typed = useRef('');
  const due = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef(search);
  useEffect(() => {
    latest.current = search;
  });
  useEffect(() => () => clearTimeout(due.current), []);

  const searchNow = useCallback(() => {
    clearTimeout(due.current);
    latest.current(typed.current);
  }, []);
  const searchSoon = useCallback(() => {
    clearTimeout(due.current);
    due.current = setTimeout(searchNow, delay);
  }, [searchNow, delay]);
  const put = useCallback((next: string) => {
    typed.current = next;
    setText(next);
  }, []);
  const type = useCallback(
    (next: string) => {
      put(next);
      if (next.length >= shortest) searchSoon();
      // An emptied field brings the whole list back, unless only the search key searches.
      else if (next === '' && shortest !== Infinity) searchNow();
    },
    [put, searchNow, searchSoon, shortest],
  );
  /** Puts a text there that is searched for already. */
  const fill = useCallback(
    (next: string) => {
      clearTimeout(due.current);
      put(next);
    },
    [put],
  );
  const clear = useCallback(() => {
    put('');
    searchNow();
  }, [put, searchNow]);

  return {
    text,
    keyword: useCallback(() => typed.current, []),
    type,
    clear,
    fill,
    searchNow,
    searchSoon,
  };
}
