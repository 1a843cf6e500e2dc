import { createCipheriv, createDecipheriv, randomBytes } from 'node:crypto';
import appConfig from '../app.config';
import type { BuildConfig } from '../src/platform/config';

/** The keys and names that the servers share with the app. */
export const edition = appConfig.extra as BuildConfig;

const bytes = (base64: string) => Buffer.from(base64, 'base64');

/** Reads what the app enciphered: 12 bytes of nonce, the text, 16 bytes of seal. */
export function decipher(text: string): string {
  const sealed = bytes(text);
  const cipher = createDecipheriv('aes-256-gcm', bytes(edition.cryptoKey), sealed.subarray(0, 12));
  cipher.setAuthTag(sealed.subarray(-16));
  return Buffer.concat([cipher.update(sealed.subarray(12, -16)), cipher.final()]).toString();
}

/** Enciphers for the app, in the same form. */
export function encipher(text: string): string {
  const nonce = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', bytes(edition.cryptoKey), nonce);
  const sealed = [nonce, cipher.update(text, 'utf8'), cipher.final(), cipher.getAuthTag()];
  return Buffer.concat(sealed).toString('base64');
}

const photoCipher = () => [bytes(edition.imageKey), bytes(edition.imageVector)] as const;

/** The address of a user's photo below the customer's web address. */
export function photoAddress(userID: number): string {
  const cipher = createCipheriv('aes-256-cbc', ...photoCipher());
  const sealed = Buffer.concat([cipher.update(String(userID)), cipher.final()]);
  return `service/userphoto?u=${sealed.toString('base64url')}`;
}

/** Whose photo an address means; it fails for an address that was made up. */
export function photoOwner(sealed: string): number {
  const cipher = createDecipheriv('aes-256-cbc', ...photoCipher());
  return Number(cipher.update(sealed, 'base64url', 'utf8') + cipher.final('utf8'));
}
