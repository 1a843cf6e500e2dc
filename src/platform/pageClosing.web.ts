/** The browser asks whether to close or reload the page, until the answered function is called. */
export function askBeforePageCloses(): () => void {
  const ask = (event: Event) => event.preventDefault();
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}
