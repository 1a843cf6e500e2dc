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

/** What a card needs: an id to open it by, and a title that can be drawn. */
export const isNamed = (id: unknown, title: unknown): boolean =>
  ['number', 'string'].includes(typeof id) && (typeof title !== 'object' || title === null);

/** A server's text; nothing for what can't be read as one. */
export const textOf = (value: unknown): string | undefined =>
  typeof value === 'string' ? value : undefined;

/** How many entries came, with those that are left out: the next page begins after them. */
export const countOf = (list: unknown): number => (Array.isArray(list) ? list.length : 0);
