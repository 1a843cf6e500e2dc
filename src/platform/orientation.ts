import * as ScreenOrientation from 'expo-screen-orientation';

export const lockPortrait = (): Promise<void> =>
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP);

export const unlockOrientation = (): Promise<void> => ScreenOrientation.unlockAsync();

export async function isLandscape(): Promise<boolean> {
  const { LANDSCAPE_LEFT, LANDSCAPE_RIGHT } = ScreenOrientation.Orientation;
  const orientation = await ScreenOrientation.getOrientationAsync();
  return orientation === LANDSCAPE_LEFT || orientation === LANDSCAPE_RIGHT;
}

export const lockLandscape = (): Promise<void> =>
  ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.LANDSCAPE);
