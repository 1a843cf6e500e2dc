import type { Store } from 'redux';
import { beforeClosing, readVault, writeVault } from '@/platform/vault';
import { migrations, type Slice } from './migrations';

/** Each migration raises it: a stored slice of an earlier version is brought along. */
const version = migrations.length + 1;

const isRecord = (value: unknown): value is Slice =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function readSlice(name: string, text: string, initial: Slice): Slice | undefined {
  try {
    const stored: unknown = JSON.parse(text);
    if (!isRecord(stored) || !isRecord(stored.slice)) return undefined;
    const from = Number(stored.version);
    if (!(from >= 1 && from <= version)) return undefined;
    const slice = migrations.slice(from - 1).reduce((s, migrate) => migrate(name, s), stored.slice);
    // A field that is newer than the stored slice gets its first value.
    return { ...initial, ...slice };
  } catch {
    return undefined;
  }
}

const prefix = 'root:';

/** The stored slices; whatever is missing or damaged is left out. */
export async function readState<S extends object>(
  initial: S,
  persisted: readonly (keyof S & string)[],
): Promise<Partial<S>> {
  const texts = await readVault().catch((): Record<string, string> => ({}));
  const state: Partial<S> = {};
  for (const name of persisted) {
    const text = texts[prefix + name];
    const slice = text && readSlice(name, text, initial[name] as Slice);
    if (slice) state[name] = slice as S[typeof name];
  }
  return state;
}

export interface Persistence {
  /** Writes what has changed without waiting for the usual pause. */
  flush: () => Promise<void>;
  /** Nothing more is written: what is stored belongs to another page now. */
  letGo: () => void;
}

/** Long enough to gather what one touch changes, short enough that nobody notices. */
const writeDelay = 200;

/** Writes each slice again when it changed, and only that. */
export function persist<S extends object>(
  store: Store<S>,
  persisted: readonly (keyof S & string)[],
): Persistence {
  /** What the vault holds for sure: a page may close before a write has ended. */
  let written = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let writing = Promise.resolve();
  let hasLetGo = false;

  const changedSlices = () => {
    if (hasLetGo) return [];
    const state = store.getState();
    return persisted.filter((name) => state[name] !== written[name]);
  };
  const textsOf = (names: readonly (keyof S & string)[]) =>
    Object.fromEntries(
      names.map((name) => [
        prefix + name,
        JSON.stringify({ version, slice: store.getState()[name] }),
      ]),
    );
  const write = async () => {
    const names = changedSlices();
    if (names.length === 0) return;
    const state = store.getState();
    await writeVault(textsOf(names));
    written = { ...written, ...Object.fromEntries(names.map((name) => [name, state[name]])) };
  };
  const flush = () => {
    clearTimeout(timer);
    timer = undefined;
    // What could not be written is tried again with the next change.
    writing = writing.then(write).catch(() => undefined);
    return writing;
  };

  store.subscribe(() => {
    timer ??= setTimeout(() => void flush(), writeDelay);
  });
  beforeClosing(() => textsOf(changedSlices()));
  return {
    flush,
    letGo() {
      hasLetGo = true;
    },
  };
}
