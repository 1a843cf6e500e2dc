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
          { name: 'AES-GCM', iv },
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

/** How often each text was written: an older one still being enciphered is then dropped. */
const turns = new Map<string, number>();
const takeTurn = (name: string) => {
  const turn = (turns.get(name) ?? 0) + 1;
  turns.set(name, turn);
  return turn;
};

const joined = (nonce: Uint8Array, sealed: Uint8Array) => {
  const bytes = new Uint8Array(nonce.length + sealed.length);
  bytes.set(nonce);
  bytes.set(sealed, nonce.length);
  return bytes;
};

export async function writeVault(texts: Record<string, string>): Promise<void> {
  const waiting = Object.entries(texts).map(([name, text]) => ({
    name,
    text,
    turn: takeTurn(name),
  }));
  const { database, key } = await openVault();
  const ready = await Promise.all(
    waiting.map(async ({ name, text, turn }) => {
      const iv = random(nonceLength);
      const plain = new TextEncoder().encode(text);
      const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, plain);
      return { name, turn, bytes: joined(iv, new Uint8Array(sealed)) };
    }),
  );
  const newest = ready.filter(({ name, turn }) => turns.get(name) === turn);
  if (newest.length === 0) return;
  pageStorage.set(usedKey, 'yes');
  if (!gcm) void loadQuickCipher().catch(() => undefined);
  const transaction = database.transaction('texts', 'readwrite');
  for (const { name, bytes } of newest) transaction.objectStore('texts').put(bytes, name);
  await new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}

/** The browser's own cipher answers too late for a page that goes. */
let gcm: typeof import('@noble/ciphers/aes.js').gcm | undefined;
const loadQuickCipher = async () => ({ gcm } = await import('@noble/ciphers/aes.js'));

/** Runs when the app may be ended without notice; what it writes is still kept. */
export function beforeClosing(write: () => Record<string, string>): void {
  // Whoever leaves at once after a change finds the vault open and the cipher there.
  void afterDrawing()
    .then(() => Promise.all([openVault(), loadQuickCipher()]))
    .catch(() => undefined);
  addEventListener('pagehide', () => {
    const texts = Object.entries(write());
    if (!gcm || !current || texts.length === 0) return;
    pageStorage.set(usedKey, 'yes');
    const transaction = current.database.transaction('texts', 'readwrite');
    for (const [name, text] of texts) {
      takeTurn(name);
      const nonce = random(nonceLength);
      const sealed = gcm(current.rawKey, nonce).encrypt(new TextEncoder().encode(text));
      transaction.objectStore('texts').put(joined(nonce, sealed), name);
    }
    transaction.commit();
  });
}
