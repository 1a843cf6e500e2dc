import { fateOf } from './examFate';

const status = (code: number) => ({ response: { status: code } as never });

test.each([
  ['no answer', { noInternet: true as const }, 'waits', 'waits'],
  ['400', status(400), 'isRefused', 'isRefused'],
  ['401', status(401), 'isForUser', 'waits'],
  ['403', status(403), 'isRefused', 'isRefused'],
  ['408', status(408), 'isForUser', 'waits'],
  ['409', status(409), 'isRefused', 'isRefused'],
  ['429', status(429), 'isForUser', 'waits'],
  ['500', status(500), 'isForUser', 'waits'],
  ['503', status(503), 'isForUser', 'waits'],
  ['a foreign certificate', { sslPinError: true as const, ...status(403) }, 'isForUser', 'waits'],
])('after %s', (_name, failure, otherwise, whenItMustArrive) => {
  expect(fateOf(failure, false)).toBe(otherwise);
  expect(fateOf(failure, true)).toBe(whenItMustArrive);
});
