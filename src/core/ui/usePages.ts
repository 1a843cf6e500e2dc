import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { delayedPromise } from '../text/waiting';

/** What one request brought; without `next`, where the next page begins, it was the last. */
export interface Page<T, Next> {
  items: readonly T[];
  next?: Next;
}

type Busy = 'refresh' | 'more';

interface PagingOptions<Next> {
  /** Where the next page begins after what the owner has already. */
  begin?: Next;
  /** What the first page is asked with, such as the keyword: another one brings another list. */
  question?: () => unknown;
}

interface Run<Next> {
  turn: number;
  busy?: Busy;
  next?: Next;
  /** The latest question, and that of what is shown. */
  asked?: string;
  shown?: string;
  /** The next page was asked for and hasn't come: a list tells only once that its end is in sight. */
  wantsMore?: boolean;
}

/**
 * Asks for the pages of a list, for owners that keep the items themselves. `load` gets nothing for
 * the first page, and rejects when there was no answer; `isOther` tells that what is shown belongs to
 * another question. `receive` gets each page in its turn.
 */
export function usePaging<Next, P extends { next?: Next }>(
  load: (from: Next | undefined, isOther: boolean) => Promise<P>,
  receive: (page: P, isFirstPage: boolean) => void,
  { begin, question }: PagingOptions<Next> = {},
) {
  const latest = useRef({ load, receive, question });
  useEffect(() => {
    latest.current = { load, receive, question };
  });
  const [atFirst] = useState(() => JSON.stringify(question?.()));
  const run = useRef<Run<Next>>({ turn: 0, next: begin, asked: atFirst, shown: atFirst });
  /** Counts the lists that have come in place of another, or could not be had. */
  const [others, setOthers] = useState(0);
  const [busy, setBusy] = useState<Busy>();
  const [failure, setFailure] = useState<{ during: Busy; reason: unknown }>();

  const ask = useCallback(async (kind: Busy) => {
    const state = run.current;
    const turn = ++state.turn;
    const isFirst = kind === 'refresh';
    const before = state.asked;
    if (isFirst) state.asked = JSON.stringify(latest.current.question?.());
    const isOther = state.asked !== state.shown;
    state.busy = kind;
    setBusy(kind);
    setFailure(undefined);
    let page: P | undefined;
    let reason: unknown;
    try {
      page = await latest.current.load(isFirst ? undefined : state.next, isOther);
    } catch (error) {
      reason = error;
    }
    // A newer question was asked, or the screen has gone.
    if (turn !== state.turn) return;
    setBusy(undefined);
    // After a list that could not be had, the old one is another again.
    if (isOther || before !== state.asked) setOthers((count) => count + 1);
    if (!page) return setFailure({ during: kind, reason });
    state.busy = undefined;
    state.shown = state.asked;
    state.next = page.next;
    if (!isFirst) state.wantsMore = false;
    latest.current.receive(page, isFirst);
  }, []);

  // Only now: until the failure is drawn, a list that scrolls on would ask again by itself.
  useLayoutEffect(() => {
    if (failure) run.current.busy = undefined;
  }, [failure]);

  useEffect(() => {
    const state = run.current;
    return () => {
      state.turn++;
      state.busy = undefined;
    };
  }, []);

  /** From the first page on; what is still under way is forgotten. */
  const refresh = useCallback(() => ask('refresh'), [ask]);
  /**
   * One page at a time. One that failed is asked for again. Nothing follows while what is shown
   * isn't what was asked for last.
   */
  const loadMore = useCallback(async () => {
    const { busy, next, asked, shown } = run.current;
    run.current.wantsMore = next !== undefined;
    if (!busy && next !== undefined && asked === shown) await ask('more');
  }, [ask]);

  useEffect(() => {
    if (!busy && !failure && run.current.wantsMore) void loadMore();
  }, [busy, failure, loadMore]);

  return { busy, failure, others, refresh, loadMore };
}

/** A page with more to say than its items. */
export interface Batch<T> {
  items: readonly T[];
  /** How many entries the server sent, with those that can't be shown. */
  received?: number;
  /** How many there are on all pages. */
  total?: number;
  /** Where the server tells it; otherwise the replies do. */
  isLast?: boolean;
}

interface Options<T, Q> {
  take?: number;
  /** What the first page is asked with, such as the keyword: later pages are asked with the same. */
  question?: () => Q;
  keyOf?: (item: T) => unknown;
  /** The server fills every page but the last; otherwise only an empty page is known to be it. */
  endsWithShortPage?: boolean;
  /** Another list: what was shown goes, and its owner asks for the new one. */
  list?: string | number;
  /** Shown until the first page has come. */
  stored?: readonly T[];
  /** What is stored is the first page: the next one follows it. */
  goesOn?: boolean;
  /** Ids of what the user may have added to the entries, to find what is new. */
  ownIds?: (items: readonly T[]) => readonly unknown[];
  /** Milliseconds between a later page and the next question, however fast somebody scrolls. */
  pause?: number;
}

/** For what changes a list on the server. */
export interface Reloading {
  reload: () => unknown;
  showAdded: () => unknown;
}

/** One question to the server, and how far its answer has been read. */
interface Reading<Q> {
  asked: Q;
  /** Where the next page begins: after what was received, less what has left the list since. */
  begin: number;
}
interface Shown<T> {
  items: readonly T[];
  total?: number;
  list?: string | number;
  /** The id of what the user has just added, or a `topOfList`. */
  added?: unknown;
}

/** In place of an id: no entry has it, so that the list goes to its top. */
const topOfList = () => Symbol('top of the list');

/** The entries with those of the next page, each once: the list may have moved between the two. */
export function withPage<T>(
  before: readonly T[],
  page: readonly T[],
  keyOf: (item: T) => unknown,
): T[] {
  const known = new Set(before.map(keyOf));
  const isNew = (item: T) => {
    const key = keyOf(item);
    if (known.has(key)) return false;
    known.add(key);
    return true;
  };
  return [...before, ...page.filter(isNew)];
}

/**
 * A list that grows page by page; `items` is undefined until the first page has come. `total` is
 * undefined where the server didn't tell it.
 */
export function usePages<T, Q = undefined>(
  fetch: (skip: number, take: number, question: Q) => Promise<readonly T[] | Batch<T>>,
  options: Options<T, Q> = {},
) {
  const { take = 10, question, keyOf = idOf, endsWithShortPage, list } = options;
  const { stored, goesOn, ownIds, pause = 0 } = options;
  const [shown, setShown] = useState<Shown<T> | undefined>(stored && { items: stored, list });
  const latest = useRef(shown);
  const [first] = useState<Reading<Q> | undefined>(
    () => (goesOn && stored && { asked: question?.() as Q, begin: stored.length }) || undefined,
  );
  const reading = useRef(first);
  const put = useCallback((next: Shown<T>) => {
    latest.current = next;
    setShown(next);
  }, []);
  const ask = async (skip: number, count: number, asked: Q) => {
    const reply = await fetch(skip, count, asked);
    const batch: Batch<T> = 'items' in reply ? reply : { items: reply };
    // A server's list may have gaps; they still count for where the next page begins.
    const items = batch.items.filter((item) => item !== null && item !== undefined);
    const { received = batch.items.length, total, isLast } = batch;
    return { items, received, total, isLast };
  };

  /** The next first page that comes takes the place of all that is shown. */
  const renewal = useRef<{ hasAdded: boolean }>(undefined);
  const lastPage = useRef(0);
  const load = async (from: Reading<Q> | undefined, isOther: boolean) => {
    const rest = lastPage.current + pause - Date.now();
    // Never longer than the pause, also when the clock was set back.
    if (from && rest > 0) await delayedPromise(Math.min(rest, pause));
    let of = from ?? { asked: question?.() as Q, begin: 0 };
    const again = from || isOther ? undefined : renewal.current;
    const shownSoFar = again && reading.current ? reading.current.begin : 0;
    let batch = await ask(of.begin, Math.max(take, shownSoFar), of.asked).catch((reason) => {
      // The failure stands there.
      if (again?.hasAdded && latest.current) put({ ...latest.current, added: topOfList() });
      throw reason;
    });
    const known = new Set(latest.current?.items.map(keyOf));
    // Something new stands above what was stored, or has been moved there: all is read again.
    if (from && from === first && batch.items.some((item) => known.has(keyOf(item)))) {
      of = { asked: from.asked, begin: 0 };
      batch = await ask(0, from.begin + take, of.asked);
    }
    if (from) lastPage.current = Date.now();
    const isLast = batch.isLast ?? batch.received < (endsWithShortPage ? take : 1);
    return { ...batch, of, list, next: isLast ? undefined : of, hasAdded: again?.hasAdded };
  };
  const paging = usePaging(
    load,
    (page, isFirstPage) => {
      if (isFirstPage) renewal.current = undefined;
      reading.current = page.of;
      const before = page.of.begin === 0 ? [] : (latest.current?.items ?? []);
      page.of.begin += page.received;
      const items = withPage(before, page.items, keyOf);
      const old = page.hasAdded && ownIds && new Set(ownIds(latest.current?.items ?? []));
      const added = old ? ownIds(items).find((id) => !old.has(id)) : undefined;
      put({ items, total: page.total, list: page.list, added });
    },
    { begin: first, question },
  );
  const { refresh } = paging;
  const renew = useCallback(
    (hasAdded: boolean) => {
      renewal.current = { hasAdded: hasAdded || renewal.current?.hasAdded === true };
      return refresh();
    },
    [refresh],
  );
  /** After a change: as many as are shown, so that the list keeps its place. */
  const reload = useCallback(() => renew(false), [renew]);
  /** After the user has added something, which is then brought into view. */
  const showAdded = useCallback(() => renew(true), [renew]);

  /** Changes entries in place, after the user has changed them; those left out have left the list. */
  const change = useCallback(
    (how: (items: readonly T[]) => readonly T[]) => {
      const { current: before } = latest;
      if (!before) return;
      const items = how(before.items);
      const left = before.items.length - items.length;
      if (reading.current) reading.current.begin = Math.max(reading.current.begin - left, 0);
      put({ ...before, items, total: before.total && before.total - left });
    },
    [put],
  );

  /** Asks again for one entry alone, which may have changed or have left the list. */
  const reloadItem = async (key: unknown): Promise<void> => {
    const { current: of } = reading;
    const items = latest.current?.items ?? [];
    const index = items.findIndex((item) => keyOf(item) === key);
    if (!of || index < 0) return;
    // Entries that can't be shown may stand before it.
    const hidden = Math.max(of.begin - items.length, 0);
    const answer = await ask(index, 1 + hidden, of.asked);
    if (of === reading.current) change((now) => withAnswer(now, key, answer.items, keyOf));
  };

  const current = shown?.list === list ? shown : undefined;
  const { items, total, added } = current ?? {};
  return { ...paging, items, total, added, reload, showAdded, change, reloadItem };
}

/** What the server has now at the place of one entry: itself, what followed it, or nothing. */
function withAnswer<T>(
  items: readonly T[],
  key: unknown,
  answer: readonly T[],
  keyOf: (item: T) => unknown,
): readonly T[] {
  const placeOf = (item: T) => items.findIndex((known) => keyOf(known) === keyOf(item));
  const index = items.findIndex((item) => keyOf(item) === key);
  const isEarlier = (item: T) => placeOf(item) >= 0 && placeOf(item) < index;
  const found =
    answer.find((item) => keyOf(item) === key) ?? answer.find((item) => !isEarlier(item));
  // Something new stands further up, and has moved the entry down.
  if (!found && answer.length > 0) return items;
  return found && placeOf(found) <= index
    ? items.map((item, place) => (place === index ? found : item))
    : items.filter((_, place) => place !== index);
}

const idOf = (item: unknown) => (item as { id?: unknown }).id;
