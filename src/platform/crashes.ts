import { TurboModuleRegistry } from 'react-native';
import { cleanText } from './withoutSecrets';

let isWatching = false;

/** The library sends the text of each error that ends the app, and lets the system send it too. */
function keepSecrets(): void {
  if (isWatching) return;
  isWatching = true;
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error: unknown, isFatal) => {
    if (error instanceof Error) error.message = cleanText(error.message);
    report(typeof error === 'string' ? cleanText(error) : error, isFatal);
  });
}

async function set(name: string, value: string): Promise<void> {
  // Editions without an account at the service are built without its module.
  if (!TurboModuleRegistry.get('NativeRNFBTurboCrashlytics')) return;
  const { getCrashlytics, setAttribute } = await import('@react-native-firebase/crashlytics');
  const crashlytics = getCrashlytics();
  keepSecrets();
  await setAttribute(crashlytics, name, value);
}

/** Tells crash reports apart. */
export const setCrashAttribute = (name: string, value: string): void =>
  void set(name, value).catch(() => undefined);
