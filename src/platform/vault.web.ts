import { afterDrawing } from './drawing';
import { pageStorage } from './pageStorage';
import type { Closing } from './vault';

const nonceLength = 12;

const answer = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

interface OpenVault {
  database: IDBDatabase;
  /** Enciphers at once, for the moment when the page goes and nothing can be awaited. */
  rawKey: Uint8Array;
  key: CryptoKey;
}

let opened: Promise<OpenVault> | undefined;
let current: OpenVault | undefined;

const random = (length: number) => crypto.getRandomValues(new Uint8Array(length));

const algorithm = 'AES-GCM';

/** The key of the texts lies enciphered under one that this browser never gives out. */
interface SealedKey {
  lock: CryptoKey;
  nonce: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

async function readKey(database: IDBDatabase): Promise<Uint8Array<ArrayBuffer> | undefined> {
  const stored = await answer(database.transaction('keys').objectStore('keys').getAll());
  const [known] = stored as SealedKey[];
  if (!known) return undefined;
  const { lock, nonce, sealed } = known;
  return new Uint8Array(await crypto.subtle.decrypt({ name: algorithm, iv: nonce }, lock, sealed));
}

async function createKey(database: IDBDatabase): Promise<Uint8Array<ArrayBuffer>> {
  const rawKey = random(32);
  const nonce = random(nonceLength);
  const lock = await crypto.subtle.generateKey({ name: algorithm, length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const sealed = await crypto.subtle.encrypt({ name: algorithm, iv: nonce }, lock, rawKey);
  const keys = database.transaction('keys', 'readwrite').objectStore('keys');
  await answer(keys.put({ lock, nonce, sealed } satisfies SealedKey, 'texts'));
  return rawKey;
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open('vault', 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore('keys');
    request.result.createObjectStore('texts');
  };
  return answer(request);
}

let database: Promise<IDBDatabase> | undefined;
/** Set in the open once there is anything to read. */
const usedKey = 'vaultIsUsed';
const getDatabase = () => (database ??= openDatabase());

async function open(): Promise<OpenVault> {
  const database = await getDatabase();
  // With a damaged key the texts are lost, but new ones can be kept.
  const known = () => readKey(database).catch(() => undefined);
  // Two pages that are opened together agree on one key.
  const agreed = () =>
    navigator.locks.request('vaultKey', async () => (await known()) ?? createKey(database));
  const rawKey = (await known()) ?? (await agreed());
  const key = await crypto.subtle.importKey('raw', rawKey, algorithm, false, [
    'encrypt',
    'decrypt',
  ]);
  current = { database, rawKey, key };
  return current;
}

const openVault = () => (opened ??= open());

type Bytes = Uint8Array<ArrayBuffer>;

const joined = (nonce: Uint8Array, sealed: Uint8Array): Bytes => {
  const bytes = new Uint8Array(nonce.length + sealed.length);
  bytes.set(nonce);
  bytes.set(sealed, nonce.length);
  return bytes;
};

/**
 * The database may drop what a page writes while it closes. The page's short notes never do, and
 * take a text at once: there it stays until the database has it. Notes are enciphered too.
 */
const notes = {
  prefix: 'vault:',
  get: (name: string) => pageStorage.get(notes.prefix + name),
  remove: (name: string) => pageStorage.remove(notes.prefix + name),
  put(name: string, bytes: Uint8Array): boolean {
    let text = '';
    for (let start = 0; start < bytes.length; start += 8192)
      text += String.fromCharCode(...bytes.subarray(start, start + 8192));
    return pageStorage.set(notes.prefix + name, text);
  },
  all: () =>
    pageStorage
      .keys()
      .filter((key) => key.startsWith(notes.prefix))
      .map((key) => key.slice(notes.prefix.length)),
};

/** The writes that run. */
const running = new Set<IDBTransaction>();

/** A text, or that there is none any more. */
type Entry = readonly [name: string, bytes: Uint8Array | undefined];

/** Notes of the same texts are older than what is written here, and go with it. */
function putAll({ database }: Pick<OpenVault, 'database'>, texts: Entry[]): Promise<void> {
  if (!pageStorage.get(usedKey)) pageStorage.set(usedKey, 'yes');
  const older = texts.map(([name]) => [name, notes.get(name)] as const);
  const transaction = database.transaction('texts', 'readwrite');
  const stored = transaction.objectStore('texts');
  for (const [name, bytes] of texts) {
    if (bytes) stored.put(bytes, name);
    else stored.delete(name);
  }
  transaction.commit();
  running.add(transaction);
  return new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => {
      for (const [name, note] of older) if (note && notes.get(name) === note) notes.remove(name);
      resolve();
    };
    transaction.onabort = () => reject(transaction.error ?? new Error('Aborted'));
  }).finally(() => running.delete(transaction));
}

/** Every readable text of the vault by its name. What can't be deciphered is left out. */
export async function readVault(): Promise<Record<string, string>> {
  // Opening an empty vault would only hold back the very first page.
  if (!pageStorage.get(usedKey)) return {};
  const store = (await getDatabase()).transaction('texts').objectStore('texts');
  const [names, stored] = await Promise.all([answer(store.getAllKeys()), answer(store.getAll())]);
  const sealed = new Map(names.map((name, index) => [String(name), stored[index] as Bytes]));
  const noted = notes
    .all()
    .map((name) => [name, Uint8Array.from(notes.get(name)!, (c) => c.charCodeAt(0))] as const);
  for (const [name, bytes] of noted) sealed.set(name, bytes);

  const vault = await openVault();
  if (noted.length > 0) void putAll(vault, noted).catch(() => undefined);
  const texts: Record<string, string> = {};
  await Promise.all(
    [...sealed].map(async ([name, bytes]) => {
      try {
        const iv = bytes.subarray(0, nonceLength);
        const text = bytes.subarray(nonceLength);
        const plain = await crypto.subtle.decrypt({ name: algorithm, iv }, vault.key, text);
        texts[name] = new TextDecoder().decode(plain);
      } catch {
        // Damaged: the app starts without it.
      }
    }),
  );
  return texts;
}

/**
 * Answers the names of those that could not be written, where the older text stays. An empty text
 * takes the older one away, which needs no room. Fails when the page seems to close meanwhile.
 */
export async function writeVault(texts: Record<string, string>): Promise<string[]> {
  const before = closings;
  // Nothing older may follow what the page has kept when it seemed to close.
  const goOn = () => {
    if (before !== closings) throw new Error('Overtaken');
  };
  kept = {};
  const vault = await openVault();
  const sealed = await Promise.all(
    Object.entries(texts).map(async ([name, text]): Promise<Entry> => {
      if (!text) return [name, undefined];
      const iv = random(nonceLength);
      const plain = new TextEncoder().encode(text);
      const bytes = await crypto.subtle.encrypt({ name: algorithm, iv }, vault.key, plain);
      return [name, joined(iv, new Uint8Array(bytes))];
    }),
  );
  goOn();
  if (!gcm) void loadQuickCipher().catch(() => undefined);
  const isWhole = await putAll(vault, sealed).then(
    () => true,
    () => false,
  );
  if (isWhole) return [];
  // Small texts find room beside a large one that doesn't.
  const sizeOf = ([, bytes]: Entry) => bytes?.length ?? 0;
  const refused: string[] = [];
  for (const entry of sealed.sort((one, other) => sizeOf(one) - sizeOf(other))) {
    goOn();
    await putAll(vault, [entry]).catch(() => refused.push(entry[0]));
  }
  goOn();
  return refused;
}

/** The browser's own cipher answers too late for a page that goes. */
let gcm: typeof import('@noble/ciphers/aes.js').gcm | undefined;
const loadQuickCipher = async () => ({ gcm } = await import('@noble/ciphers/aes.js'));

let closings = 0;
/** A page is told several times that it closes. */
let kept: Record<string, string> = {};

function keepAtOnce(texts: Record<string, string>): void {
  if (!gcm || !current || Object.entries(texts).every(([name, text]) => kept[name] === text))
    return;
  closings++;
  kept = texts;
  pageStorage.set(usedKey, 'yes');
  const tooLarge: [string, Uint8Array][] = [];
  // Small texts find room beside a large one that doesn't.
  const bySize = Object.entries(texts).sort(([, one], [, other]) => one.length - other.length);
  for (const [name, text] of bySize) {
    const nonce = random(nonceLength);
    const sealed = gcm(current.rawKey, nonce).encrypt(new TextEncoder().encode(text));
    const bytes = joined(nonce, sealed);
    if (notes.put(name, bytes)) continue;
    notes.remove(name);
    tooLarge.push([name, bytes]);
  }
  if (tooLarge.length === 0) return;
  // The browser drops what still waits behind another write when the page has gone.
  for (const transaction of running) {
    try {
      transaction.abort();
    } catch {
      // It is ending by itself.
    }
  }
  void putAll(current, tooLarge).catch(() => undefined);
}

/** The app may be ended without notice, and timers may rest. */
export const mayBeEnded = (): boolean => document.visibilityState === 'hidden';

/** A page that closes keeps only what it can write at once. */
export function beforeClosing({ unwritten }: Closing): void {
  // Whoever leaves at once after a change finds the vault open and the cipher there. Only the very
  // first page doesn't share its start with them.
  void (pageStorage.get(usedKey) ? Promise.resolve() : afterDrawing())
    .then(() => Promise.all([openVault(), loadQuickCipher()]))
    .catch(() => undefined);
  addEventListener('pagehide', () => keepAtOnce(unwritten()));
  // An app in the background may be ended without another word.
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') keepAtOnce(unwritten());
  });
}
