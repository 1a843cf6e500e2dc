import { useCallback, useEffect, useRef, useState } from 'react';

/** What one request brought, and where the next page begins; without `next` it was the last. */
export interface Page<T, Next> {
  items: readonly T[];
  next?: Next;
}

type Busy = 'refresh' | 'more';

/**
 * Asks for the pages of a list, for owners that keep the items themselves. `load` gets nothing for
 * the first page, and rejects when there was no answer; `receive` gets each page in its turn.
 */
export function usePaging<T, Next>(
  load: (from?: Next) => Promise<Page<T, Next>>,
  receive: (items: readonly T[], isFirstPage: boolean) => void,
) {
  const latest = useRef({ load, receive });
  useEffect(() => {
    latest.current = { load, receive };
  });
  const run = useRef<{ turn: number; busy?: Busy; next?: Next }>({ turn: 0 });
  const [busy, setBusy] = useState<Busy>();
  const [failure, setFailure] = useState<{ during: Busy; reason: unknown }>();

  const ask = useCallback(async (kind: Busy) => {
    const state = run.current;
    const turn = ++state.turn;
    const isFirst = kind === 'refresh';
    state.busy = kind;
    setBusy(kind);
    setFailure(undefined);
    let page: Page<T, Next> | undefined;
    let reason: unknown;
    try {
      page = await latest.current.load(isFirst ? undefined : state.next);
    } catch (error) {
      reason = error;
    }
    // A newer question was asked, or the screen has gone.
    if (turn !== state.turn) return;
    state.busy = undefined;
    setBusy(undefined);
    if (!page) return setFailure({ during: kind, reason });
    state.next = page.next;
    latest.current.receive(page.items, isFirst);
  }, []);

  useEffect(() => {
    const state = run.current;
    return () => {
      state.turn++;
      state.busy = undefined;
    };
  }, []);

  /** From the first page on; what is still under way is forgotten. */
  const refresh = useCallback(() => ask('refresh'), [ask]);
  /** One page at a time. One that failed is asked for again. */
  const loadMore = useCallback(async () => {
    const { busy, next } = run.current;
    if (!busy && next !== undefined) await ask('more');
  }, [ask]);

  return { busy, failure, refresh, loadMore };
}

/** A list that grows page by page; `items` is undefined until the first page has come. */
export function usePages<T, Next>(load: (from?: Next) => Promise<Page<T, Next>>) {
  const [items, setItems] = useState<readonly T[]>();
  const paging = usePaging(load, (more, isFirstPage) =>
    setItems((shown) => (isFirstPage ? more : [...(shown ?? []), ...more])),
  );
  const change = useCallback(
    (how: (shown: readonly T[]) => readonly T[]) => setItems((shown) => shown && how(shown)),
    [],
  );
  return { ...paging, items, change };
}

/** What `usePages` asks for where the server counts entries; an empty page was the last. */
export const bySkip =
  <T>(take: number, fetch: (skip: number, take: number) => Promise<readonly T[]>) =>
  async (skip = 0): Promise<Page<T, number>> => {
    const items = await fetch(skip, take);
    return { items, next: items.length > 0 ? skip + take : undefined };
  };
