import { setTimeout as pause } from 'node:timers/promises';

/** Waits until something outside the page has come about; in the end it fails as the check does. */
export async function eventually(
  check: () => void | Promise<void>,
  timeout = 15_000,
): Promise<void> {
  const end = Date.now() + timeout;
  for (;;) {
    try {
      return await check();
    } catch (reason) {
      if (Date.now() > end) throw reason;
      await pause(50);
    }
  }
}
