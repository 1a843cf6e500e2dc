type Values = Record<string, unknown>;

const isHolder = (value: unknown): value is Values => typeof value === 'object' && value !== null;

/** What stands in a field's place; the entry's number keeps ids apart. */
const brokenValues = {
  null: () => null,
  missing: () => undefined,
  text: () => 'Lorem',
  number: (entry: number) => 7000 + entry,
  list: () => [null, 7, 'Lorem', {}],
  record: () => ({ id: 7 }),
};
type Kind = keyof typeof brokenValues;
const kinds = Object.keys(brokenValues) as Kind[];

export interface Reply {
  request: string;
  body: unknown;
  /** What the app makes of a body. */
  read: (body: unknown) => unknown;
}

/** For what is read later than when it comes. */
export const asSent = (body: unknown) => body;

export interface Break {
  request: string;
  /** Like `.activities[].title`: the entries of a list share theirs. */
  field: string;
  kind: Kind;
}

const sizeOf = (value: unknown): number =>
  isHolder(value) ? Object.values(value).reduce<number>((sum, one) => sum + sizeOf(one), 1) : 1;

/** Folders within folders are one record. */
const unfolded = (path: string): string => {
  const known = names.get(path) ?? path.replace(/((?:\.\w+)*\.\w+\[\](?:\.\w+)*)\1+/, '$1');
  names.set(path, known);
  return known;
};
const names = new Map<string, string>();

/** The fields of a body, and how much each holds in all entries together. */
function fieldsOf(body: unknown): Map<string, { size: number; isHolder: boolean }> {
  const found = new Map<string, { size: number; isHolder: boolean }>();
  const visit = (value: unknown, path: string): void => {
    if (Array.isArray(value)) return value.forEach((entry) => visit(entry, `${path}[]`));
    if (!isHolder(value)) return;
    for (const [name, inner] of Object.entries(value)) {
      const field = unfolded(`${path}.${name}`);
      const known = found.get(field);
      found.set(field, {
        size: (known?.size ?? 0) + sizeOf(inner),
        isHolder: known?.isHolder || isHolder(inner),
      });
      visit(inner, field);
    }
  };
  visit(body, '');
  return found;
}

/** The body with these fields broken, in all entries. */
export function breakFields(body: unknown, breaks: readonly Break[]): unknown {
  const kindOf = new Map(breaks.map(({ field, kind }) => [field, kind]));
  const visit = (value: unknown, path: string, place: number): unknown => {
    if (Array.isArray(value)) return value.map((entry, index) => visit(entry, `${path}[]`, index));
    if (!isHolder(value)) return value;
    const fields = Object.entries(value).map(([name, inner]) => {
      const field = unfolded(`${path}.${name}`);
      const kind = kindOf.get(field);
      return [name, kind ? brokenValues[kind](place) : visit(inner, field, place)];
    });
    return Object.fromEntries(fields.filter(([, inner]) => inner !== undefined)) as Values;
  };
  return visit(body, '', 0);
}

/**
 * Breaks every field of the replies in every way, in few rounds that hide little of each other.
 * What the app reads alike needs to be shown only once. Fields that cost only themselves are broken
 * together, each in another way and in one round not at all; records and lists in rounds of their
 * own, apart from what is in them; whatever takes its record along stands alone in its reply,
 * unless `losses` knows it already.
 */
export function roundsOf(replies: readonly Reply[], losses: Set<string>): Break[][] {
  const rounds = new Map<string, Break[]>();
  const add = (round: string, one: Break) => rounds.set(round, [...(rounds.get(round) ?? []), one]);
  for (const { request, body, read } of replies) {
    const readWith = (breaks: Break[]): unknown => {
      try {
        return read(breakFields(body, breaks)) ?? null;
      } catch {
        return null;
      }
    };
    const whole = readWith([]);
    const seen = new Set([JSON.stringify(whole)]);
    let alone = 0;
    [...fieldsOf(body)].forEach(([field, { size, isHolder: holdsOthers }], place) => {
      const results = kinds.map((kind) => {
        const one = { request, field, kind };
        const result = readWith([one]);
        return { one, text: JSON.stringify(result), lost: sizeOf(whole) - sizeOf(result) };
      });
      // Only what no schema names comes through as null, and nobody reads it.
      const [asNull, asMissing] = results;
      if (read !== asSent && asNull?.text !== asMissing?.text) return;
      const ways = results.filter(({ text }) => !seen.has(text) && seen.add(text));
      ways.forEach(({ one, lost }, way) => {
        const loss = `${request.replace(/\?.*|\d+/g, '')} ${field} ${one.kind}`;
        if (lost <= size)
          add(
            holdsOthers
              ? `${field.split('.').length} ${way}`
              : `${(place + way) % Math.max(4, ways.length + 1)}`,
            one,
          );
        else if (!losses.has(loss)) {
          losses.add(loss);
          add(`alone ${alone++}`, one);
        }
      });
    });
  }
  return [...rounds.values()];
}
