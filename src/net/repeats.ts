import { sessionOwner } from '@/core/store/owner';
import { asFailure } from './failure';

/*
 * A server may have acted although nobody heard its answer. Whoever taps again then must neither do
 * it twice nor be told that it can't be done.
 */

/** Whether the server may have acted: nobody has said that it hasn't. */
export function mayHaveActed(reason: unknown): boolean {
  const { noInternet, response } = asFailure(reason);
  return Boolean(noInternet) || (response?.status ?? 0) >= 500;
}

/** What was sent, and nobody knows whether it arrived. */
const uncertain = new Set<string>();

/**
 * Makes something new. When the answer to the same content was lost before, `find` looks first for
 * what was made then; only if there is nothing is it sent again.
 */
export async function makeOnce<T>(
  content: unknown,
  send: () => Promise<T>,
  find: () => Promise<T | undefined>,
): Promise<T> {
  const key = JSON.stringify([sessionOwner(), content]);
  if (uncertain.has(key)) {
    const made = await find();
    uncertain.delete(key);
    if (made !== undefined) return made;
  }
  try {
    return await send();
  } catch (reason) {
    if (mayHaveActed(reason)) uncertain.add(key);
    throw reason;
  }
}

/**
 * Brings something into a state. A server that refuses may have it there already, by a try whose
 * answer was lost or by another device: then it is done.
 */
export async function bringTo(
  send: () => Promise<unknown>,
  isThere: () => Promise<boolean>,
): Promise<void> {
  try {
    await send();
  } catch (reason) {
    // Without an answer the question would find none either.
    if (asFailure(reason).noInternet || !(await isThere().catch(() => false))) throw reason;
  }
}
