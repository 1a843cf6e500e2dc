/**
 * Path and query of the address that opened the page. They are taken out of the address bar: a
 * sign-in token must not stay in the history, and a reload must not follow the link again.
 */
export function takeStartLink(): string | undefined {
  const { pathname, search } = location;
  if (search) history.replaceState(history.state, '', pathname);
  return pathname + search;
}
