import { buildConfig } from './config';
import { getRandomBytes } from './random';

// Loaded with the first text to encipher: the start of the app doesn't need it.
const loadCiphers = () => import('@noble/ciphers/aes.js');

const nonceLength = 12;

function toBase64(bytes: Uint8Array): string {
  let binary = '';
  // A piece at a time: a function takes only so many arguments.
  for (let start = 0; start < bytes.length; start += 8192)
    binary += String.fromCharCode(...bytes.subarray(start, start + 8192));
  return btoa(binary);
}
const fromBase64 = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

/** Enciphers for the edition's servers and for the stored state; never twice to the same text. */
export async function encryptData(text: string): Promise<string> {
  const { gcm } = await loadCiphers();
  const nonce = getRandomBytes(nonceLength);
  const sealed = gcm(fromBase64(buildConfig.cryptoKey), nonce).encrypt(
    new TextEncoder().encode(text),
  );
  const bytes = new Uint8Array(nonceLength + sealed.length);
  bytes.set(nonce);
  bytes.set(sealed, nonceLength);
  return toBase64(bytes);
}

/** Fails for a text that was changed or enciphered with another key. */
export async function decryptData(text: string): Promise<string> {
  const { gcm } = await loadCiphers();
  const bytes = fromBase64(text);
  const cipher = gcm(fromBase64(buildConfig.cryptoKey), bytes.subarray(0, nonceLength));
  const plain = cipher.decrypt(bytes.subarray(nonceLength));
  return new TextDecoder('utf-8', { ignoreBOM: true }).decode(plain);
}

let image: { key: Uint8Array; vector: Uint8Array } | undefined;

/** The key and the vector of the photo addresses, as Base64. */
export function setImageShowKAndIv(key: string, vector: string): void {
  image = { key: fromBase64(key), vector: fromBase64(vector) };
}

/**
 * The address of a user's photo, always below the customer's web address. It depends on the user
 * alone, so that the picture can be cached.
 */
export async function createImageUrlWithoutPlaceholderType(
  userId: string,
  relative: true,
): Promise<string> {
  if (!image) throw new Error('The key of the photo addresses is not set');
  const { cbc } = await loadCiphers();
  const sealed = cbc(image.key, image.vector).encrypt(new TextEncoder().encode(userId));
  const urlSafe = toBase64(sealed).replace(/\+/g, '-').replace(/\//g, '_').replace(/=+$/, '');
  return `service/userphoto?u=${urlSafe}`;
}
