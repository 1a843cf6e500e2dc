import { afterDrawing } from './drawing';
import { pageStorage } from './pageStorage';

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

/** Every readable text of the vault by its name. What can't be deciphered is left out. */
export async function readVault(): Promise<Record<string, string>> {
  // Opening an empty vault would only hold back the very first page.
  if (!pageStorage.get(usedKey)) return {};
  const store = (await getDatabase()).transaction('texts').objectStore('texts');
  const [names, sealed] = await Promise.all([answer(store.getAllKeys()), answer(store.getAll())]);
  const { key } = await openVault();
  const texts: Record<string, string> = {};
  await Promise.all(
    names.map(async (name, index) => {
      try {
        const bytes = sealed[index] as Uint8Array<ArrayBuffer>;
        const iv = bytes.subarray(0, nonceLength);
        const plain = await crypto.subtle.decrypt(
          { name: algorithm, iv },
          key,
          bytes.subarray(nonceLength),
        );
        texts[String(name)] = new TextDecoder().decode(plain);
      } catch {
        // Damaged: the app starts without it.
      }
    }),
  );
  return texts;
}

/** The writes that run, and how often a closing page has overtaken them. */
const running = new Set<IDBTransaction>();
let overtakings = 0;

type Sealed = Map<string, { text: string; bytes: Uint8Array }>;

/** What a closing page has written last: it is told several times that it closes. */
let last = { sealed: new Map() as Sealed, isSafe: false };
const isLast = (texts: Record<string, string>) =>
  Object.entries(texts).every(([name, text]) => last.sealed.get(name)?.text === text);

const joined = (nonce: Uint8Array, sealed: Uint8Array) => {
  const bytes = new Uint8Array(nonce.length + sealed.length);
  bytes.set(nonce);
  bytes.set(sealed, nonce.length);
  return bytes;
};

function putAll(
  database: IDBDatabase,
  texts: (readonly [string, Uint8Array])[],
  isFinal = false,
): Promise<void> {
  pageStorage.set(usedKey, 'yes');
  const transaction = database.transaction('texts', 'readwrite');
  for (const [name, bytes] of texts) transaction.objectStore('texts').put(bytes, name);
  if (isFinal) transaction.commit();
  running.add(transaction);
  return new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error ?? new Error('Aborted'));
  }).finally(() => running.delete(transaction));
}

/** Fails when the page closes meanwhile: its last write then holds these texts or newer ones. */
export async function writeVault(texts: Record<string, string>): Promise<void> {
  const before = overtakings;
  const { database, key } = await openVault();
  const sealed = await Promise.all(
    Object.entries(texts).map(async ([name, text]) => {
      const iv = random(nonceLength);
      const plain = new TextEncoder().encode(text);
      const bytes = await crypto.subtle.encrypt({ name: algorithm, iv }, key, plain);
      return [name, joined(iv, new Uint8Array(bytes))] as const;
    }),
  );
  if (overtakings !== before) throw new Error('The closing page has written it');
  if (!gcm) void loadQuickCipher().catch(() => undefined);
  last = { sealed: new Map(), isSafe: false };
  await putAll(database, sealed);
}

/** The browser's own cipher answers too late for a page that goes. */
let gcm: typeof import('@noble/ciphers/aes.js').gcm | undefined;
const loadQuickCipher = async () => ({ gcm } = await import('@noble/ciphers/aes.js'));

/** The browser drops what still waits behind another write when the page has gone. */
function stopRunning(): void {
  overtakings++;
  for (const transaction of running) {
    try {
      transaction.abort();
    } catch {
      // It is ending by itself.
    }
  }
}

/** A final write needs no page any more; another can still be given up for something newer. */
function writeAtOnce(texts: Record<string, string>, isFinal: boolean): void {
  if (Object.keys(texts).length === 0 || (isLast(texts) && last.isSafe)) return;
  if (!gcm || !current) {
    // Just opened: the usual way may still have the time, unless the page goes now.
    if (isFinal) return;
    overtakings++;
    void writeVault(texts).catch(() => undefined);
    return;
  }
  const { database, rawKey } = current;
  const cipher = gcm;
  const sealed: Sealed = new Map();
  const seal = (text: string) => {
    const nonce = random(nonceLength);
    return joined(nonce, cipher(rawKey, nonce).encrypt(new TextEncoder().encode(text)));
  };
  for (const [name, text] of Object.entries(texts)) {
    const known = last.sealed.get(name);
    sealed.set(name, known?.text === text ? known : { text, bytes: seal(text) });
  }
  stopRunning();
  const written = { sealed, isSafe: isFinal };
  last = written;
  const bytes = [...sealed].map(([name, entry]) => [name, entry.bytes] as const);
  putAll(database, bytes, isFinal).then(
    () => (written.isSafe = true),
    () => (written.isSafe = false),
  );
}

/**
 * Runs when the app may be ended without notice; what it writes is still kept. It has to give
 * everything that no write has confirmed, as the one that runs is given up.
 */
export function beforeClosing(write: () => Record<string, string>): void {
  // Whoever leaves at once after a change finds the vault open and the cipher there. Only the very
  // first page doesn't share its start with them.
  void (pageStorage.get(usedKey) ? Promise.resolve() : afterDrawing())
    .then(() => Promise.all([openVault(), loadQuickCipher()]))
    .catch(() => undefined);
  const close = () => writeAtOnce(write(), true);
  // This one comes while the next page is still being fetched, but not on every phone.
  addEventListener('beforeunload', () => writeAtOnce(write(), false));
  addEventListener('pagehide', close);
  // An app in the background may be ended without another word.
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') close();
  });
}
