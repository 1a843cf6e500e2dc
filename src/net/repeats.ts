import { sessionOwner } from '@/core/store/owner';
import { asFailure } from './failure';

/*
 * A server may have acted although nobody heard its answer. Whoever taps again then must neither do
 * it twice nor be told that it can't be done. Which to take:
 *
 * - `writeOnce`: a text, which people may also write twice on purpose.
 * - `makeOnce`: anything else new that the server can be asked for.
 * - `makeOnceForEach`: the same for several people at once.
 * - `onceAtATime`: what the server can't be asked for; it only stops a second tap.
 * - `bringTo`: a state, which the server refuses to whatever has it already.
 * - `orGone`: a deletion.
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

/** When each text on a server was first read here, by its kind and id. */
const firstRead = new Map<string, number>();
/** Texts that have arrived, and may not have been read since. */
const arrived = new Set<string>();
let writingSince = 0;

export function noteRead(kind: WrittenKind, ids: readonly number[]): void {
  for (const key of ids.map((id) => keyOf([kind, id])))
    if (!firstRead.has(key)) firstRead.set(key, Date.now());
}

/** Whoever opens a writer has seen what was read before: the same text is then meant anew. */
export function beginWriting(): void {
  writingSince = Date.now();
}

type WrittenKind = 'post' | 'comment' | 'note';

/**
 * The same for what people write: they may well write it twice, as a "Thanks!" to the same post.
 * `find` answers the ids of all that read so, by a call that notes what it reads. Lost is only what
 * nobody had read when the first try, or the writer, began.
 */
export const writeOnce = (
  kind: WrittenKind,
  content: unknown,
  send: () => Promise<{ data: unknown }>,
  find: (since: number) => Promise<readonly number[]>,
): Promise<{ data: unknown }> =>
  onceAtATime([kind, content], async () => {
    const key = keyOf(content);
    // An equal text that arrived before would be taken for this one, should its answer get lost.
    if (arrived.has(key)) await find(0).catch(unlessRefused);
    arrived.delete(key);
    const reply = await makeOnce(content, send, async (since) => {
      const known = Math.max(since, writingSince);
      const ids = await find(since);
      const lost = ids.find((id) => (firstRead.get(keyOf([kind, id])) ?? Infinity) > known);
      return lost === undefined ? undefined : { data: lost };
    });
    arrived.add(key);
    return reply;
  });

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
