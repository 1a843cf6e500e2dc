import * as SplashScreen from 'expo-splash-screen';

/** The system's launch picture stays until the app has something to show. */
export const keepLaunchScreen = (): void =>
  void SplashScreen.preventAutoHideAsync().catch(() => undefined);

export const hideLaunchScreen = (): void => void SplashScreen.hideAsync().catch(() => undefined);
