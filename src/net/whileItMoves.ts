import { editionConfig } from '@/core/edition';

export class StandsStill extends Error {}

/** A large file may take as long as it needs, but not stand still for longer than a call may last. */
export async function whileItMoves<T>(
  transfer: (signal: AbortSignal, hasMoved: () => void) => Promise<T>,
  signal?: AbortSignal,
): Promise<T> {
  const ending = new AbortController();
  const end = () => ending.abort();
  let stands = false;
  const startTimer = () =>
    setTimeout(() => {
      stands = true;
      end();
    }, editionConfig.timeoutSecond * 1000);
  let timer = startTimer();
  const hasMoved = () => {
    clearTimeout(timer);
    timer = startTimer();
  };
  signal?.addEventListener('abort', end);
  if (signal?.aborted) end();
  try {
    return await transfer(ending.signal, hasMoved);
  } catch (reason) {
    throw stands ? new StandsStill('timeout: nothing moves') : reason;
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', end);
  }
}
