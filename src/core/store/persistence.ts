import type { Store } from 'redux';
import { beforeClosing, mayBeEnded, readVault, writeVault } from '@/platform/vault';
import { ownerOf, type LoginInfoState } from './loginInfo';
import { migrations, type Slice } from './migrations';

/*
 * Slices are stored as they are. Whoever renames a stored field or changes its shape adds a step to
 * migrations.ts. Nothing warns when it is missing: a renamed field comes back with its first value, a
 * changed one in its old shape. A new field of a slice needs no step, one further inside does.
 */

/** Each migration raises it: a stored slice of an earlier version is brought along. */
const version = migrations.length + 1;

const isRecord = (value: unknown): value is Slice =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

interface StoredSlice {
  slice: Slice;
  /** Who was signed in when it was written. */
  owner?: string;
}

function readSlice(name: string, text: string, initial: Slice): StoredSlice | undefined {
  try {
    const stored: unknown = JSON.parse(text);
    if (!isRecord(stored) || !isRecord(stored.slice)) return undefined;
    const from = Number(stored.version);
    if (!(from >= 1 && from <= version)) return undefined;
    const slice = migrations.slice(from - 1).reduce((s, migrate) => migrate(name, s), stored.slice);
    // A field that is newer than the stored slice gets its first value.
    return { slice: { ...initial, ...slice }, owner: stored.owner as string | undefined };
  } catch {
    return undefined;
  }
}

const prefix = 'root:';

export interface Stored<S> {
  state: Partial<S>;
  /** Who was signed in when a slice was written. */
  owners: Partial<Record<keyof S, string>>;
}

/** The stored slices; whatever is missing or damaged is left out. */
export async function readState<S extends object>(
  initial: S,
  persisted: readonly (keyof S & string)[],
): Promise<Stored<S>> {
  const texts = await readVault().catch((): Record<string, string> => ({}));
  const { state, owners }: Stored<S> = { state: {}, owners: {} };
  for (const name of persisted) {
    const text = texts[prefix + name];
    const stored = text && readSlice(name, text, initial[name] as Slice);
    if (!stored) continue;
    state[name] = stored.slice as S[typeof name];
    if (stored.owner) owners[name] = stored.owner;
  }
  return { state, owners };
}

export interface Persistence {
  /** Writes what has changed without waiting for the usual pause. */
  flush: () => Promise<void>;
  /** Nothing more is written: what is stored belongs to another page now. */
  letGo: () => void;
}

/** Long enough to gather what one touch changes, short enough that nobody notices. */
const writeDelay = 200;

const ownerIn = ({ loginInfo: { data } }: { loginInfo: LoginInfoState }): string | undefined =>
  data ? ownerOf(data) : undefined;

/** Writes each slice again when it changed, and only that. One at its first value needs no text. */
export function persist<S extends { loginInfo: LoginInfoState }>(
  store: Store<S>,
  persisted: readonly (keyof S & string)[],
  initial: S,
): Persistence {
  /** What the vault holds for sure: a page may close before a write has ended. */
  let written = store.getState();
  let owner = ownerIn(written);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing: Promise<unknown> = Promise.resolve();
  let hasLetGo = false;

  const changedSlices = () => {
    if (hasLetGo) return [];
    const state = store.getState();
    return persisted.filter((name) => state[name] !== written[name]);
  };
  const textsOf = (names: readonly (keyof S & string)[]) => {
    const state = store.getState();
    const textOf = (slice: unknown) => JSON.stringify({ version, owner: ownerIn(state), slice });
    return Object.fromEntries(
      names.map((name) => [
        prefix + name,
        state[name] === initial[name] ? '' : textOf(state[name]),
      ]),
    );
  };
  const write = async () => {
    const names = changedSlices();
    if (names.length === 0) return;
    const state = store.getState();
    const refused = await writeVault(textsOf(names));
    const kept = names.filter((name) => !refused.includes(prefix + name));
    written = { ...written, ...Object.fromEntries(kept.map((name) => [name, state[name]])) };
  };
  const enqueue = async (action: () => Promise<unknown>) => {
    // What could not be written is tried again with the next change.
    await (writing = writing.then(action).catch(() => undefined));
  };
  const flush = () => {
    clearTimeout(timer);
    timer = undefined;
    return enqueue(write);
  };
  /** Whoever leaves has left for good, also when there is no room for what comes after them. */
  const endStoredSession = async () => {
    if (!hasLetGo) await writeVault({ [`${prefix}loginInfo`]: '' });
  };

  store.subscribe(() => {
    const before = owner;
    owner = ownerIn(store.getState());
    if (before && before !== owner) void enqueue(endStoredSession);
    if (mayBeEnded()) void flush();
    else timer ??= setTimeout(() => void flush(), writeDelay);
  });
  beforeClosing({ unwritten: () => textsOf(changedSlices()), flush });
  return {
    flush,
    letGo() {
      hasLetGo = true;
    },
  };
}
