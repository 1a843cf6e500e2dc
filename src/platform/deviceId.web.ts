const key = 'deviceId';

/** A browser has no number of its own: it gets one and keeps it. */
export async function getDeviceId(): Promise<string> {
  const id = localStorage.getItem(key) ?? crypto.randomUUID();
  localStorage.setItem(key, id);
  return id;
}

/** The servers' number for the system: 0 iOS, 1 Android. A browser counts as Android. */
export const systemNumber = '1';
