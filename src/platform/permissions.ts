import { Camera } from 'expo-camera';
import * as ImagePicker from 'expo-image-picker';
import * as Location from 'expo-location';
import { Platform } from 'react-native';

export type PermissionKind = 'camera' | 'storage' | 'location';

/** From Android 13 (API 33) on, the system's own picker gives files without a permission. */
const isPlatformAndroidAndVersion13OrAbove =
  Platform.OS === 'android' && Number(Platform.Version) >= 33;

type Answer = Promise<boolean>;

const photos = async (reply: Promise<ImagePicker.MediaLibraryPermissionResponse>): Answer => {
  const { granted, accessPrivileges } = await reply;
  return granted && accessPrivileges !== 'limited';
};
const place = async (reply: Promise<Location.LocationPermissionResponse>): Answer => {
  const { granted, android } = await reply;
  return granted && android?.accuracy !== 'coarse';
};

const permissions: Record<PermissionKind, { check: () => Answer; ask: () => Answer }> = {
  camera: {
    check: async () => (await Camera.getCameraPermissionsAsync()).granted,
    ask: async () => (await Camera.requestCameraPermissionsAsync()).granted,
  },
  storage: {
    check: () => photos(ImagePicker.getMediaLibraryPermissionsAsync()),
    ask: () => photos(ImagePicker.requestMediaLibraryPermissionsAsync()),
  },
  location: {
    check: () => place(Location.getForegroundPermissionsAsync()),
    ask: () => place(Location.requestForegroundPermissionsAsync()),
  },
};

/** Whether the permission is held now; asks nobody. */
export async function checkPermission(kind: PermissionKind): Answer {
  if (kind === 'storage' && isPlatformAndroidAndVersion13OrAbove) return true;
  return (await permissions[kind]?.check().catch(() => false)) ?? false;
}

/** Asks the user when the permission is missing. */
export async function handlePermission(kind: PermissionKind): Answer {
  if (await checkPermission(kind)) return true;
  return (await permissions[kind]?.ask().catch(() => false)) ?? false;
}
