import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useParams } from '@/core/navigation/useParams';
import type { Batch } from '@/core/ui/usePages';
import { useSearchedPages } from './useSearchedPages';

interface Options<T> {
  keyOf: (item: T) => number;
  /** How an opened item is asked for again; otherwise by its place in the list. */
  reload?: (
    id: number,
    change: (how: (items: readonly T[]) => readonly T[]) => void,
  ) => Promise<void>;
}

/** The pages of the list that the screen was opened with, and the item that was opened from it. */
export function useSeeAllList<T>(
  fetch: (skip: number, take: number, keyword: string) => Promise<Batch<T>>,
  { keyOf, reload }: Options<T>,
) {
  const { listType, listId, screenTitle } = useParams('ObjectListAllItems');
  const list = [listType, listId, screenTitle].join('/');
  const { search, pages } = useSearchedPages(fetch, {
    take: 12,
    endsWithShortPage: true,
    keyOf,
    list,
  });

  const { refresh } = pages;
  useEffect(() => void refresh(), [refresh, list]);

  const pressed = useRef<number>(undefined);
  const [isReloading, setIsReloading] = useState(false);
  const update = useRef<() => Promise<void>>(undefined);
  useEffect(() => {
    update.current = async () => {
      const id = pressed.current;
      if (id === undefined || !pages.items?.some((item) => keyOf(item) === id)) return;
      pressed.current = undefined;
      setIsReloading(true);
      // What can't be had stays as it is.
      await (reload ? reload(id, pages.change) : pages.reloadItem(id)).catch(() => undefined);
      setIsReloading(false);
    };
  });
  useFocusEffect(useCallback(() => void update.current?.(), []));

  return {
    search,
    pages,
    isLoading: isReloading || pages.busy !== undefined,
    setPressedItemId: useCallback((id: number) => void (pressed.current = id), []),
  };
}
