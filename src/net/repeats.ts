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

const keyOf = (content: unknown) => JSON.stringify([sessionOwner(), content]);

const onTheirWay = new Map<string, Promise<unknown>>();

/** Whoever sends the same while it is on its way, as by a second tap, waits for the first. */
export function onceAtATime<T>(content: unknown, send: () => Promise<T>): Promise<T> {
  const key = keyOf(content);
  const first = onTheirWay.get(key) as Promise<T> | undefined;
  if (first) return first;
  const sending = send().finally(() => onTheirWay.delete(key));
  onTheirWay.set(key, sending);
  return sending;
}

/** What was sent when, and nobody knows whether it arrived. */
const uncertain = new Map<string, number>();

/** A server that refuses the question may still take what is sent. */
const unlessRefused = (reason: unknown): undefined => {
  if (mayHaveActed(reason)) throw reason;
};

/**
 * Makes something new. When the answer to the same content was lost before, `find` looks first for
 * what was made `since` then; only if there is nothing is it sent again.
 */
export const makeOnce = <T>(
  content: unknown,
  send: () => Promise<T>,
  find: (since: number) => Promise<T | undefined>,
): Promise<T> =>
  onceAtATime(content, async () => {
    const key = keyOf(content);
    const since = uncertain.get(key);
    if (since !== undefined) {
      const made = await find(since).catch(unlessRefused);
      uncertain.delete(key);
      if (made !== undefined) return made;
    }
    const begun = Date.now();
    try {
      return await send();
    } catch (reason) {
      if (mayHaveActed(reason)) uncertain.set(key, since ?? begun);
      throw reason;
    }
  });

/** The same text that has arrived, and when. */
const arrived = new Map<string, string[]>();

/**
 * The same for what people write: they may well write it twice, as a "Thanks!" to the same post.
 * `find` answers all that read so, and one counts as lost only beyond those that are known to be there.
 */
export async function writeOnce<T>(
  content: unknown,
  send: () => Promise<T>,
  find: (since: number) => Promise<readonly T[]>,
): Promise<T> {
  const key = keyOf(content);
  return makeOnce(
    content,
    async () => {
      const reply = await send();
      arrived.set(key, [...(arrived.get(key) ?? []), new Date().toISOString()]);
      return reply;
    },
    async (since) => {
      const known = arrived.get(key)?.filter((date) => mayBeSince(date, since)) ?? [];
      const lost = (await find(since))[known.length];
      if (lost !== undefined) arrived.set(key, [...known, new Date().toISOString()]);
      return lost;
    },
  );
}

/**
 * The same for what is made for many at once, who may be chosen otherwise the next time: `find`
 * answers who has it, and it is sent to the others.
 */
export const makeOnceForEach = <T>(
  content: unknown,
  targets: readonly T[],
  send: (targets: readonly T[]) => Promise<unknown>,
  find: (since: number) => Promise<(target: T) => boolean>,
): Promise<void> =>
  onceAtATime([content, targets], async () => {
    const keys = new Map(targets.map((target) => [target, keyOf([content, target])]));
    const times = [...keys.values()].flatMap((key) => uncertain.get(key) ?? []);
    let left = targets;
    if (times.length) {
      const hasIt = await find(Math.min(...times)).catch(unlessRefused);
      left = targets.filter((target) => !(uncertain.has(keys.get(target)!) && hasIt?.(target)));
      for (const key of keys.values()) uncertain.delete(key);
    }
    if (targets.length && !left.length) return;
    const begun = Date.now();
    try {
      await send(left);
    } catch (reason) {
      if (mayHaveActed(reason))
        for (const target of left) uncertain.set(keys.get(target)!, Math.min(begun, ...times));
      throw reason;
    }
  });

const hours = 3_600_000;

/** Servers tell their own time without its zone: half a day apart may still be the same moment. */
export const mayBeSince = (date: string | undefined, since: number): boolean =>
  !(Date.parse(date ?? '') < since - 12 * hours);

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

/** What the server doesn't have is deleted: an answer was lost, or others were first. */
export const orGone = (deletion: Promise<{ data: unknown }>): Promise<{ data: unknown }> =>
  deletion.catch((reason: unknown) => {
    if (asFailure(reason).response?.status !== 404) throw reason;
    return { data: true };
  });
