export const isConnected = async (): Promise<boolean> => navigator.onLine;

/** Tells each time when the device has a network again. */
export function onNetworkBack(listener: () => void): () => void {
  addEventListener('online', listener);
  return () => removeEventListener('online', listener);
}

/** Few browsers tell what they are connected by. */
export async function isOnCellular(): Promise<boolean> {
  const { connection } = navigator as { connection?: { type?: string } };
  return connection?.type === 'cellular';
}

interface Connection {
  type?: string;
  effectiveType?: string;
  saveData?: boolean;
}

/** Whether to fetch what nobody waits for: not where it costs, is slow or unwanted. */
export async function hasSpareNetwork(): Promise<boolean> {
  const { connection } = navigator as { connection?: Connection };
  const isSlow = /2g$/.test(connection?.effectiveType ?? '');
  return navigator.onLine && !isSlow && !connection?.saveData && !(await isOnCellular());
}
