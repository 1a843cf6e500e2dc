import { aesDecryptAsync, aesEncryptAsync, AESEncryptionKey, AESSealedData } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import * as SecureStore from 'expo-secure-store';
import { AppState, Platform } from 'react-native';
import { keyValue } from './keyValue';

const keyName = 'vaultKey';

/** Android can neither read nor replace a damaged entry of its key store: another takes its place. */
const places: SecureStore.SecureStoreOptions[] = [{}, { keychainService: 'vault' }];

async function createKey(): Promise<AESEncryptionKey> {
  const key = await AESEncryptionKey.generate();
  const text = await key.encoded('base64');
  const keepIn = (place: SecureStore.SecureStoreOptions) =>
    SecureStore.setItemAsync(keyName, text, {
      ...place,
      // A push may start the app while the phone is locked.
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
    });
  const [usual = {}, other = {}] = places;
  await keepIn(usual).catch(async () => {
    await keepIn(other);
    await SecureStore.deleteItemAsync(keyName, usual);
  });
  return key;
}

async function readKey(): Promise<AESEncryptionKey> {
  for (const place of places) {
    const stored = await SecureStore.getItemAsync(keyName, place);
    if (stored) return AESEncryptionKey.import(stored, 'base64');
  }
  return createKey();
}

let opened: Promise<AESEncryptionKey> | undefined;

const openKey = (): Promise<AESEncryptionKey> =>
  (opened ??= readKey().catch((error: unknown) => {
    opened = undefined;
    throw error;
  }));

const retryDelay = 300;

/** Without it the app would start as if nobody had ever used it: a busy key store gets time. */
async function openKeyPatiently(): Promise<AESEncryptionKey> {
  for (let tries = 0; tries < 3; tries++) {
    try {
      return await openKey();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, retryDelay));
    }
  }
  return openKey();
}

const folder = () => new Directory(Paths.document, 'vault');

/** At how many starts in a row there was no key. */
const failuresNote = 'VAULT_FAILURES';
const mostFailures = 3;

/** With a key that never comes again nothing could be kept any more: the app begins with a new one. */
async function replaceKey(failure: unknown): Promise<AESEncryptionKey> {
  // An iPhone gives none until it is unlocked for the first time, however often pushes start the app.
  if (Platform.OS !== 'android') throw failure;
  const failures = Number(await keyValue.getItem(failuresNote)) + 1;
  await keyValue.setItem(failuresNote, String(failures));
  if (failures < mostFailures) throw failure;
  const key = await createKey();
  opened = Promise.resolve(key);
  // Nobody can read the old texts.
  folder().delete();
  folder().create();
  return key;
}

/** The app started without the texts that are there: it must not put others in their place. */
let isUnread = false;

const freshEnd = '.new';

/** The files by the names of their texts. */
function filesOf(vault: Directory): Map<string, File> {
  const files = vault.list().filter((file) => file instanceof File);
  const named = new Map(files.map((file) => [file.name, file]));
  for (const file of files) {
    if (!file.name.endsWith(freshEnd)) continue;
    named.delete(file.name);
    const name = file.name.slice(0, -freshEnd.length);
    // On iOS the old file is deleted before the new one takes its place: the app may die in between.
    if (!named.has(name)) named.set(name, file);
  }
  return named;
}

/** Every readable text of the vault by its name. What can't be deciphered is left out. */
export async function readVault(): Promise<Record<string, string>> {
  const texts: Record<string, string> = {};
  if (!folder().exists) return texts;
  isUnread = true;
  const key = await openKeyPatiently().catch(replaceKey);
  isUnread = false;
  void keyValue.removeItem(failuresNote).catch(() => undefined);
  await Promise.all(
    [...filesOf(folder())].map(async ([name, file]) => {
      try {
        const sealed = AESSealedData.fromCombined(await file.bytes());
        const bytes = await aesDecryptAsync(sealed, key);
        texts[name] = new TextDecoder().decode(bytes);
      } catch {
        // Damaged or half-written: the app starts without it.
      }
    }),
  );
  return texts;
}

function remove(name: string): void {
  // The fresh file first: alone it would count as the text.
  for (const end of [freshEnd, '']) {
    const file = new File(folder(), name + end);
    if (file.exists) file.delete();
  }
}

async function replace(name: string, text: string, key: AESEncryptionKey): Promise<void> {
  const sealed = await aesEncryptAsync(new TextEncoder().encode(text), key);
  const bytes = await sealed.combined();
  if (!folder().exists) folder().create();
  // A file that is still being written when the app dies must not replace a whole one.
  const fresh = new File(folder(), name + freshEnd);
  try {
    fresh.write(bytes);
    // On a full disk Android writes a part and reports no failure.
    if (fresh.size !== bytes.length) throw new Error('The disk is full');
  } catch (reason) {
    // The other texts need the room.
    if (fresh.exists) fresh.delete();
    throw reason;
  }
  await fresh.move(new File(folder(), name), { overwrite: true });
}

// Written one after another: an older text never lands on a newer one.
let tail: Promise<unknown> = Promise.resolve();

/**
 * Answers the names of those that could not be written, where the older text stays. An empty text
 * takes the older one away, which needs neither room nor a key.
 */
export function writeVault(texts: Record<string, string>): Promise<string[]> {
  const writing = tail.then(async () => {
    const key = isUnread ? undefined : await openKey().catch(() => undefined);
    const refused: string[] = [];
    // Small texts find room beside a large one that doesn't.
    for (const [name, text] of Object.entries(texts).sort(([, a], [, b]) => a.length - b.length)) {
      try {
        if (!text) remove(name);
        else if (key) await replace(name, text, key);
        else refused.push(name);
      } catch {
        refused.push(name);
      }
    }
    return refused;
  });
  tail = writing.catch(() => undefined);
  return writing;
}

/** The app may be ended without notice, and timers may rest. */
export const mayBeEnded = (): boolean => AppState.currentState !== 'active';

export interface Closing {
  /** All that no write has confirmed. */
  unwritten: () => Record<string, string>;
  flush: () => Promise<void>;
}

/** A phone leaves an app that is left the time for a usual write. */
export function beforeClosing({ flush }: Closing): void {
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') void flush();
  });
}
