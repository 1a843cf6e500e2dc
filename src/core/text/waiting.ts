export const delayedPromise = (milliseconds: number): Promise<void> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Waits for the work, but no longer than this; without it the answer is undefined. */
export const atMost = <T>(milliseconds: number, work: Promise<T>): Promise<T | undefined> =>
  Promise.race([work, delayedPromise(milliseconds).then(() => undefined)]);
