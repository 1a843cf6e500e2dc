export type PermissionKind = 'camera' | 'storage' | 'location';

const holds = async (name: string): Promise<boolean> =>
  (await navigator.permissions.query({ name: name as PermissionName })).state === 'granted';

async function askForCamera(): Promise<boolean> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: true });
  stream.getTracks().forEach((track) => track.stop());
  return true;
}

const askForLocation = () =>
  new Promise<boolean>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      () => resolve(true),
      // Without a position the permission is held all the same.
      (error) => resolve(error.code !== error.PERMISSION_DENIED),
      { maximumAge: Infinity, timeout: 0 },
    ),
  );

const permissions: Record<PermissionKind, Record<'check' | 'ask', () => Promise<boolean>>> = {
  camera: { check: () => holds('camera'), ask: askForCamera },
  // The browser's file dialog is the permission.
  storage: { check: async () => true, ask: async () => true },
  location: { check: () => holds('geolocation'), ask: askForLocation },
};

const answer = async (kind: PermissionKind, action: 'check' | 'ask'): Promise<boolean> => {
  try {
    return (await permissions[kind]?.[action]()) ?? false;
  } catch {
    return false;
  }
};

/** Whether the permission is held now; asks nobody. */
export const checkPermission = (kind: PermissionKind): Promise<boolean> => answer(kind, 'check');

/** Asks the user when the permission is missing. */
export const handlePermission = async (kind: PermissionKind): Promise<boolean> =>
  (await answer(kind, 'check')) || answer(kind, 'ask');
