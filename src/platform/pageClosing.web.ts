let mayClose = false;

/**
 * The browser asks whether to close or reload the page as long as something would be lost, until
 * the answered function is called.
 */
export function askBeforePageCloses(loses = () => true): () => void {
  const ask = (event: Event) => {
    if (!mayClose && loses()) event.preventDefault();
  };
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}

/** The app itself closes the page. */
export function closeUnasked(): void {
  mayClose = true;
}
