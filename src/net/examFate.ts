import type { RequestFailure } from './failure';

/**
 * What becomes of an exam's request that has failed: it waits to be sent again, the server will never
 * take it, or it is the user's to repeat.
 */
export type ExamFate = 'waits' | 'isRefused' | 'isForUser';

/** Refusals that say nothing of the request itself: renew the session, or come later. */
const passing = [401, 408, 429];

/** `mustArrive`: the user has no other try. */
export function fateOf(
  { noInternet, sslPinError, response }: Partial<RequestFailure>,
  mustArrive: boolean,
): ExamFate {
  if (noInternet) return 'waits';
  const status = response?.status ?? 0;
  const isForGood = status >= 400 && status < 500 && !passing.includes(status);
  if (isForGood && !sslPinError) return 'isRefused';
  return mustArrive ? 'waits' : 'isForUser';
}
