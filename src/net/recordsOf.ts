/** The records of a server's list; entries that are none, or that `isWhole` refuses, are left out. */
export const recordsOf = <T>(
  list: readonly T[] | null | undefined,
  isWhole: (record: NonNullable<T>) => unknown = () => true,
): NonNullable<T>[] =>
  Array.isArray(list)
    ? list.filter(
        (entry) =>
          typeof entry === 'object' && entry !== null && !Array.isArray(entry) && isWhole(entry),
      )
    : [];

/** For what counts also without a name: an id to know it by, and a text that can be drawn, if any. */
export const isReadable = (id: unknown, text?: unknown): boolean =>
  ['number', 'string'].includes(typeof id) && (typeof text !== 'object' || text === null);

/** What a row or a card needs: an id to open it by, and a name to be told by. */
export const isNamed = (id: unknown, name: unknown): boolean =>
  isReadable(id, name) && String(name ?? '').trim() !== '';

/** A server's text; nothing for what can't be read as one. */
export const textOf = (value: unknown): string | undefined =>
  typeof value === 'string' ? value : undefined;

/** How many entries came, with those that are left out: the next page begins after them. */
export const countOf = (list: unknown): number => (Array.isArray(list) ? list.length : 0);
