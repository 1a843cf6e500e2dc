type Values = Record<string, unknown>;

const isEmpty = (value: unknown): boolean =>
  value === null || value === undefined || value === 'null' || value === 'undefined';

/** The query of an address: its keys in order, null standing for a value that isn't sent. */
function parseQueryString(address: string): Map<string, string | null> {
  const query = new Map<string, string | null>();
  const start = address.indexOf('?');
  if (start < 0) return query;
  for (const piece of address.slice(start + 1).split('&')) {
    const equals = piece.indexOf('=');
    const value = equals < 0 ? null : piece.slice(equals + 1);
    query.set(equals < 0 ? piece : piece.slice(0, equals), isEmpty(value) ? null : value);
  }
  return query;
}

/** The route with every parameter that has a value, percent-encoded. */
export function routeAddQueryParamater(route: string, parameters: Values): string {
  return Object.entries(parameters)
    .filter(([, value]) => value !== null && value !== undefined)
    .reduce((address, [key, value]) => {
      const joint = address.includes('?') ? '&' : '?';
      return `${address}${joint}${key}=${encodeURIComponent(String(value))}`;
    }, route);
}

/** One query out of the address and the separate parameters, without the empty ones. */
export function getRequestUrlNullVariableClear(request: { url?: string; params?: Values }): string {
  const address = request.url ?? '';
  const query = parseQueryString(address);
  for (const [key, value] of Object.entries(request.params ?? {}))
    if (!isEmpty(value)) query.set(key, encodeURIComponent(String(value)));
  const path = address.split('?', 1)[0] ?? '';
  const text = [...query]
    .filter(([, value]) => value !== null)
    .map(([key, value]) => `${key}=${value}`)
    .join('&');
  return text ? `${path}?${text}` : path;
}
