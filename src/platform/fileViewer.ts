import { Directory, Paths, type File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { onPresenceChange } from './appPresence';
import { fileIn, storedFile } from './downloads';
import { withSheet } from './sheets';

export interface FileViewer {
  /** Answers whether an app could show the file. */
  open: (path: string) => Promise<boolean>;
  /** Nothing will be opened after all. */
  close: () => void;
}

/** The other app may read this one file. */
const grantsReading = 1;

/** What the system knows by the ending. Of a whole name Android understands plain letters only. */
const typeOf = ({ extension }: File): string | undefined =>
  fileIn(Paths.cache, `file${extension}`).type || undefined;

const pathOnDisk = ({ uri }: File): string => decodeURIComponent(uri.replace('file://', ''));

/** Android tells of the other app only when the user comes back from it, or that there is none. */
async function viewOutside(file: File): Promise<void> {
  let stopListening = () => {};
  const left = new Promise<void>((resolve) => {
    stopListening = onPresenceChange((isPresent) => isPresent || resolve());
  });
  const viewed = startActivityAsync('android.intent.action.VIEW', {
    data: file.contentUri,
    type: typeOf(file),
    flags: grantsReading,
  }).catch((reason: { code?: string }) => {
    // A second tap, while the other app is still coming up.
    if (reason.code !== 'E_ACTIVITY_ALREADY_STARTED') throw reason;
  });
  await Promise.race([viewed, left]).finally(stopListening);
}

/** Shows it above the app until the user closes it. */
async function preview(file: File): Promise<void> {
  // There is no such module on Android.
  const { open } = await import('react-native-file-viewer-turbo');
  await withSheet(
    () =>
      new Promise<void>((resolve, reject) => {
        open(pathOnDisk(file), { onDismiss: resolve }).catch(reject);
      }),
  );
}

async function open(path: string): Promise<boolean> {
  try {
    await (Platform.OS === 'android' ? viewOutside : preview)(storedFile(path));
    return true;
  } catch {
    return false;
  }
}

/** To be asked for by the tap itself, before any waiting: a browser opens nothing later. */
export const prepareViewer = (_name: string, _waiting: string): FileViewer => ({
  open,
  close: () => undefined,
});

/** From Android 10 (API 29) on, the system itself puts files there; before, any app may. */
const hasSharedStore = Number(Platform.Version) >= 29;

/** Hands a file to the user, outside the app; answers whether that worked out. */
export async function moveToPublicFolder(path: string): Promise<boolean> {
  try {
    const file = storedFile(path);
    if (!hasSharedStore) {
      await file.move(new Directory('file:///storage/emulated/0/Download'), { overwrite: true });
      return true;
    }
    const mimeType = typeOf(file) ?? 'application/octet-stream';
    const target = { name: file.name, parentFolder: '', mimeType };
    await BlobUtil.MediaCollection.copyToMediaStore(target, 'Download', pathOnDisk(file));
    file.delete();
    return true;
  } catch {
    return false;
  }
}
