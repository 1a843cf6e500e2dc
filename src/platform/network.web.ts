export const isConnected = async (): Promise<boolean> => navigator.onLine;

/** Tells each time when the device has a network again. */
export function onNetworkBack(listener: () => void): () => void {
  addEventListener('online', listener);
  return () => removeEventListener('online', listener);
}

/** Few browsers tell what they are connected by. */
interface Connection {
  type?: string;
  effectiveType?: string;
  saveData?: boolean;
}

const connection = () => (navigator as { connection?: Connection }).connection;

export const isOnCellular = async (): Promise<boolean> => connection()?.type === 'cellular';

/** Whether to fetch what nobody waits for: not where it costs, is slow or unwanted. */
export async function hasSpareNetwork(): Promise<boolean> {
  const { effectiveType = '', saveData } = connection() ?? {};
  return navigator.onLine && !/2g$/.test(effectiveType) && !saveData && !(await isOnCellular());
}
