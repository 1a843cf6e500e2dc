import { NativeModules, TurboModuleRegistry } from 'react-native';
import { endVisits } from './sites';

/** iOS keeps the cookies of web pages apart from those of the app's own requests. */
async function clearAllCookies(): Promise<void> {
  // The library can't even be loaded in an app that was built without it.
  if (TurboModuleRegistry.get('CookieManager')) {
    const { default: cookies } = await import('@preeternal/react-native-cookie-manager');
    await cookies.clearAllStores();
  } else if (NativeModules.Networking) {
    await new Promise((resolve) => NativeModules.Networking.clearCookies(resolve));
  }
}

/** Forgets what web pages inside the app have stored, sign-ins among them. */
export async function clearCookies(): Promise<void> {
  await Promise.all([clearAllCookies(), endVisits()]);
}
