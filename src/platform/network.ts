import NetInfo from '@react-native-community/netinfo';

// Whether the servers can be reached is told by their replies, not by asking somebody else's.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Whether the device has a network; when it can't tell, it may have one. */
export const isConnected = async (): Promise<boolean> =>
  (await NetInfo.fetch()).isConnected !== false;

/** Tells each time when the device has a network again. */
export function onNetworkBack(listener: () => void): () => void {
  let wasConnected: boolean | null = true;
  return NetInfo.addEventListener(({ isConnected }) => {
    if (isConnected && wasConnected === false) listener();
    wasConnected = isConnected ?? wasConnected;
  });
}

/** A large file may cost the user money. */
export const isOnCellular = async (): Promise<boolean> =>
  (await NetInfo.fetch()).type === 'cellular';

/** Whether to fetch ahead parts of the app itself: a phone has them all. */
export const hasSpareNetwork = async (): Promise<boolean> => false;
