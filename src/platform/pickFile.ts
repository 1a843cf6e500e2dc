import { File } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';
import { handlePermission, type PermissionKind } from './permissions';

export type FileSource = 'photos' | 'camera' | 'documents';

export interface PickedFile {
  name: string;
  /** MIME type. */
  type: string;
  /** Bytes. */
  size: number;
  /** Where the device has it; a picture can be drawn from it. */
  uri: string;
  /** The browser's own hold of it. */
  content?: Blob;
}

const nameOf = ({ fileName }: ImagePicker.ImagePickerAsset): string => {
  const name = fileName || String(Math.floor(Math.random() * 1_000_000_000));
  // The picture is handed over as JPEG, whatever its name still says.
  return Platform.OS === 'ios' ? name.split('.HEIC')[0]! : name;
};

const asPicked = (asset: ImagePicker.ImagePickerAsset): PickedFile => ({
  name: nameOf(asset),
  type: asset.mimeType ?? 'image/jpeg',
  size: asset.fileSize ?? new File(asset.uri).size,
  uri: asset.uri,
});

async function pickPictures(source: 'photos' | 'camera', atMost: number): Promise<PickedFile[]> {
  const options: ImagePicker.ImagePickerOptions = { mediaTypes: ['images'], quality: 0.5 };
  const { assets } =
    source === 'camera'
      ? await ImagePicker.launchCameraAsync(options)
      : await ImagePicker.launchImageLibraryAsync({
          ...options,
          allowsMultipleSelection: atMost > 1,
          selectionLimit: atMost,
        });
  return (assets ?? []).map(asPicked);
}

async function pickDocument(): Promise<PickedFile[]> {
  const { result: file } = await File.pickFileAsync();
  if (!file) return [];
  const { name, type, size, uri } = file;
  return [{ name, type: type || 'application/octet-stream', size, uri }];
}

/**
 * Lets the user choose pictures, take one, or choose one file of any kind. Answers none when they
 * cancel, and the name of the permission when they refuse it.
 */
export async function pickFiles(
  source: FileSource,
  atMost = 1,
): Promise<PickedFile[] | PermissionKind> {
  const permission = source === 'camera' ? 'camera' : 'storage';
  if (!(await handlePermission(permission))) return permission;
  return source === 'documents' ? pickDocument() : pickPictures(source, atMost);
}
