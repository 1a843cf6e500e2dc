import { asFailure } from './failure';

/** Statuses that say nothing of the request itself: renew the session, or come later. */
const passing = [401, 408, 429];

/** Whether the server doesn't want an exam's request, at least this time. */
export function isRefusal(reason: unknown): boolean {
  const { sslPinError, response } = asFailure(reason);
  const status = response?.status ?? 0;
  return !sslPinError && status >= 400 && status < 500 && !passing.includes(status);
}
