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

interface Options<T, Q> {
  take?: number;
  /** What the first page is asked with, such as the keyword: later pages are asked with the same. */
  question?: () => Q;
  keyOf?: (item: T) => unknown;
}

/**
 * A list that grows page by page; `items` is undefined until the first page has come. A page begins
 * after what was received so far, less what has left the list since; an empty one was the last.
 */
export function usePages<T, Q = undefined>(
  fetch: (skip: number, take: number, question: Q) => Promise<readonly T[]>,
  { take = 10, question, keyOf = idOf }: Options<T, Q> = {},
) {
  const [items, setItems] = useState<readonly T[]>();
  /** Entries that left the list since they were received. */
  const gone = useRef(0);
  const latest = useRef(items);
  const put = useCallback((next: readonly T[] | undefined) => {
    latest.current = next;
    setItems(next);
  }, []);

  const load = async (from?: {
    received: number;
    asked: Q;
  }): Promise<Page<T, typeof from & {}>> => {
    const asked = from ? from.asked : (question?.() as Q);
    const skip = from ? Math.max(from.received - gone.current, 0) : 0;
    const page = await fetch(skip, take, asked);
    const next = { received: (from?.received ?? 0) + page.length, asked };
    return { items: page, next: page.length > 0 ? next : undefined };
  };
  const paging = usePaging(load, (page, isFirstPage) => {
    if (isFirstPage) gone.current = 0;
    const shown = isFirstPage ? [] : (latest.current ?? []);
    const known = new Set(shown.map(keyOf));
    // The server's list may have moved between two pages.
    const fresh = page.filter((item) => !known.has(keyOf(item)));
    put([...shown, ...fresh]);
  });

  /** Changes entries in place, after the user has changed them; those left out have left the list. */
  const change = useCallback(
    (how: (shown: readonly T[]) => readonly T[]) => {
      const before = latest.current;
      if (!before) return;
      const after = how(before);
      gone.current += before.length - after.length;
      put(after);
    },
    [put],
  );
  return { ...paging, items, change };
}

const idOf = (item: unknown) => (item as { id?: unknown }).id;
