const secretWords =
  'token|passw|passcode|authorization|cookie|secret|credential|signature|api[-_]?key|service[-_]?key';
const secret = new RegExp(secretWords, 'i');
const secretValue = new RegExp(
  `((?:${secretWords})[\\w-]{0,40}[\\\\"']*\\s*[=:]\\s*\\\\*)` +
    `(?:(?:bearer|basic)\\s+)?(?:"[^"]*|'[^']*|[^\\s&,;"'<>]+)`,
  'gi',
);
const removed = '[removed]';

/** All that is told of a request: its body and headers sign the user in. */
const requestFacts = [
  'method',
  'baseURL',
  'url',
  'timeout',
  'status',
  'statusText',
  'responseURL',
  '_method',
  '_url',
  '_hasError',
  '_timedOut',
];
const maxDepth = 8;

export function cleanText(text: string): string {
  if (/^\s*[[{]/.test(text)) {
    try {
      return JSON.stringify(clean(JSON.parse(text)));
    } catch {
      // Only looks like JSON.
    }
  }
  if (text.includes('</') && secret.test(text)) return removed;
  return text.replace(secretValue, `$1${removed}`);
}

export const cleanRequest = (request: object) =>
  Object.fromEntries(
    requestFacts.map((name) => {
      const value: unknown = Reflect.get(request, name);
      return [name, typeof value === 'string' ? cleanText(value) : value];
    }),
  );

/** A copy for a report: without secrets, and each object only once, since errors hold circles. */
export function clean(value: unknown, depth = 0, seen = new Set<object>()): unknown {
  if (typeof value === 'string') return cleanText(value);
  if (typeof value !== 'object' || value === null) return value;
  if (seen.has(value) || depth > maxDepth) return undefined;
  seen.add(value);
  if ('toJSON' in value && typeof value.toJSON === 'function')
    return clean(value.toJSON(), depth + 1, seen);
  if (Array.isArray(value)) return value.map((item) => clean(item, depth + 1, seen));
  const kept = Object.entries(value).filter(
    ([name]) => !secret.test(name) && !/headers/i.test(name),
  );
  return Object.fromEntries(
    kept.map(([name, field]) => {
      const isRequest = name === 'config' || name === 'request';
      if (isRequest && typeof field === 'object' && field) return [name, cleanRequest(field)];
      return [name, clean(field, depth + 1, seen)];
    }),
  );
}
