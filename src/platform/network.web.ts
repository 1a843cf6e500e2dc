export const isConnected = async (): Promise<boolean> => navigator.onLine;

/** Tells each time when the device has a network again. */
export function onNetworkBack(listener: () => void): () => void {
  addEventListener('online', listener);
  return () => removeEventListener('online', listener);
}
