import { pageStorage } from './pageStorage';

const key = 'deviceId';
let own: string | undefined;

/** A browser has no number of its own: it gets one and keeps it. */
export async function getDeviceId(): Promise<string> {
  own ??= pageStorage.get(key) ?? crypto.randomUUID();
  pageStorage.set(key, own);
  return own;
}

/** The servers' number for the system: 0 iOS, 1 Android. A browser counts as Android. */
export const systemNumber = '1';
