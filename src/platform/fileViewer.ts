import { Directory } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { Platform } from 'react-native';
import { onPresenceChange } from './appPresence';
import { storedFile } from './downloads';

export interface FileViewer {
  /** Answers whether an app could show the file. */
  open: (path: string) => Promise<boolean>;
  /** Nothing will be opened after all. */
  close: () => void;
}

/** The other app may read this one file. */
const grantsReading = 1;

/** Android tells of the other app only when the user comes back from it, or that there is none. */
async function view(path: string): Promise<void> {
  const { contentUri: data, type } = storedFile(path);
  let stopListening = () => {};
  const left = new Promise<void>((resolve) => {
    stopListening = onPresenceChange((isPresent) => isPresent || resolve());
  });
  const action = 'android.intent.action.VIEW';
  const viewed = startActivityAsync(action, { data, type: type || '*/*', flags: grantsReading });
  await Promise.race([viewed, left]).finally(stopListening);
}

const open = (path: string): Promise<boolean> =>
  (Platform.OS === 'android' ? view(path) : shareAsync(storedFile(path).uri)).then(
    () => true,
    () => false,
  );

/** To be asked for by the tap itself, before any waiting: a browser opens nothing later. */
export const prepareViewer = (_name: string, _waiting: string): FileViewer => ({
  open,
  close: () => undefined,
});

/** Hands a file to the user, outside the app; answers whether that worked out. */
export async function moveToPublicFolder(path: string): Promise<boolean> {
  try {
    const folder = new Directory('file:///storage/emulated/0/Download');
    await storedFile(path).move(folder, { overwrite: true });
    return true;
  } catch {
    return false;
  }
}
