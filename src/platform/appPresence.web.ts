/** Tells when the user leaves the app or the phone locks, and when they are back. */
export function onPresenceChange(listener: (isPresent: boolean) => void): () => void {
  const look = () => listener(document.visibilityState === 'visible');
  const leave = () => listener(false);
  document.addEventListener('visibilitychange', look);
  // A page that closes only turns invisible when its state has already been stored: be first.
  addEventListener('pagehide', leave, { capture: true });
  return () => {
    document.removeEventListener('visibilitychange', look);
    removeEventListener('pagehide', leave, { capture: true });
  };
}
