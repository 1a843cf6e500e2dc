import { aesDecryptAsync, aesEncryptAsync, AESEncryptionKey, AESSealedData } from 'expo-crypto';
import { Directory, File, Paths } from 'expo-file-system';
import * as SecureStore from 'expo-secure-store';
import { AppState } from 'react-native';

const keyName = 'vaultKey';

let opened: Promise<AESEncryptionKey> | undefined;

async function readKey(): Promise<AESEncryptionKey> {
  const stored = await SecureStore.getItemAsync(keyName);
  if (stored) return AESEncryptionKey.import(stored, 'base64');
  const key = await AESEncryptionKey.generate();
  await SecureStore.setItemAsync(keyName, await key.encoded('base64'), {
    // A push may start the app while the phone is locked.
    keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK,
  });
  return key;
}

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
  const key = await openKeyPatiently();
  isUnread = false;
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

// Written one after another: an older text never lands on a newer one.
let tail: Promise<void> = Promise.resolve();
/** How often a closing app has overtaken the writes before. */
let overtakings = 0;

/** Fails when the app closes meanwhile: its last write then holds these texts or newer ones. */
export function writeVault(texts: Record<string, string>): Promise<void> {
  const before = overtakings;
  const written = tail.then(async () => {
    if (isUnread) throw new Error('What is stored could not be read');
    const key = await openKey();
    if (!folder().exists) folder().create();
    for (const [name, text] of Object.entries(texts)) {
      if (overtakings !== before) throw new Error('The closing app writes it');
      const sealed = await aesEncryptAsync(new TextEncoder().encode(text), key);
      // A file that is still being written when the app dies must not replace a whole one.
      const fresh = new File(folder(), `${name}${freshEnd}`);
      fresh.write(await sealed.combined());
      await fresh.move(new File(folder(), name), { overwrite: true });
    }
  });
  tail = written.catch(() => undefined);
  return written;
}

/**
 * Runs when the app may be ended without notice; what it writes is still kept. It has to give
 * everything that no write has confirmed, as the one that runs is given up.
 */
export function beforeClosing(write: () => Record<string, string>): void {
  AppState.addEventListener('change', (state) => {
    if (state === 'active') return;
    // The little time that is left goes to the newest.
    overtakings++;
    void writeVault(write()).catch(() => undefined);
  });
}
