import type { Store } from 'redux';
import { beforeClosing, readVault, writeVault } from '@/platform/vault';

/** Raised when a stored slice changes its shape; `migrations` then brings the older ones along. */
const version = 1;
type Slice = Record<string, unknown>;
const migrations: ((name: string, slice: Slice) => Slice)[] = [];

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

/** Long enough to gather what one touch changes, short enough that nobody notices. */
const writeDelay = 200;

/** Writes each slice again when it changed, and only that. Returns a function that writes at once. */
export function persist<S extends object>(
  store: Store<S>,
  persisted: readonly (keyof S & string)[],
): () => Promise<void> {
  let written = store.getState();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const takeChanged = () => {
    clearTimeout(timer);
    timer = undefined;
    const state = store.getState();
    const changed = persisted.filter((name) => state[name] !== written[name]);
    written = state;
    return Object.fromEntries(
      changed.map((name) => [prefix + name, JSON.stringify({ version, slice: state[name] })]),
    );
  };
  const flush = async () => {
    const texts = takeChanged();
    if (Object.keys(texts).length === 0) return;
    await writeVault(texts).catch(() => {
      // Still unwritten: the next change tries them again.
      const failed = Object.keys(texts).map((name) => [name.slice(prefix.length), undefined]);
      written = { ...written, ...Object.fromEntries(failed) };
    });
  };

  store.subscribe(() => {
    timer ??= setTimeout(() => void flush(), writeDelay);
  });
  beforeClosing(takeChanged);
  return flush;
}
