import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';
import * as ImagePicker from 'expo-image-picker';
import { Platform } from 'react-native';
import { handlePermission, type PermissionKind } from './permissions';
import { withSheet } from './sheets';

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

/** The pickers hand over copies and leave them behind; those of the app's last run can go. */
function removeOldCopies(): void {
  for (const name of ['DocumentPicker', 'ImagePicker']) {
    const copies = new Directory(Paths.cache, name);
    if (copies.exists) copies.delete();
  }
}
void Promise.resolve()
  .then(removeOldCopies)
  .catch(() => undefined);

/** Android writes a PNG or a JPEG, but tells the name, type and size of what it was made from. */
function asPickedOnAndroid({ fileName, uri }: ImagePicker.ImagePickerAsset): PickedFile {
  const isPng = uri.endsWith('.png');
  const name = fileName || uri.split('/').pop()!;
  return {
    name: isPng ? name : name.replace(/\.(avif|bmp|gif|hei[cf]|webp)$/i, '.jpg'),
    type: isPng ? 'image/png' : 'image/jpeg',
    size: new File(uri).size,
    uri,
  };
}

function asPicked(asset: ImagePicker.ImagePickerAsset): PickedFile {
  if (Platform.OS === 'android') return asPickedOnAndroid(asset);
  const { fileName, mimeType, fileSize, uri } = asset;
  const name = fileName || String(Math.floor(Math.random() * 1_000_000_000));
  return {
    // The picture is handed over as JPEG, whatever its name still says.
    name: name.split('.HEIC')[0]!,
    type: mimeType ?? 'image/jpeg',
    size: fileSize ?? new File(uri).size,
    uri,
  };
}

async function pickPictures(source: 'photos' | 'camera', atMost: number): Promise<PickedFile[]> {
  const options: ImagePicker.ImagePickerOptions = {
    mediaTypes: ['images'],
    quality: 0.5,
    // An iPhone would else hand over HEIC, which few others can show.
    preferredAssetRepresentationMode:
      ImagePicker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  };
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
  const { assets } = await getDocumentAsync();
  return (assets ?? []).map(({ name, mimeType, uri }) => ({
    name,
    type: mimeType || 'application/octet-stream',
    // Not every cloud's folder knows it.
    size: new File(uri).size,
    uri,
  }));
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
  const pick = () => (source === 'documents' ? pickDocument() : pickPictures(source, atMost));
  return (await withSheet(pick)) ?? [];
}
