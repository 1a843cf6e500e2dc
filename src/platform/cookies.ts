import { NativeModules } from 'react-native';

/** Forgets what web pages inside the app have stored, sign-ins among them. */
export async function clearCookies(): Promise<void> {
  await new Promise((resolve) => NativeModules.Networking?.clearCookies(resolve));
}
