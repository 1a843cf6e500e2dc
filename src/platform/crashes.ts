import { TurboModuleRegistry } from 'react-native';

async function set(name: string, value: string): Promise<void> {
  // Editions without an account at the service are built without its module.
  if (!TurboModuleRegistry.get('NativeRNFBTurboCrashlytics')) return;
  const { getCrashlytics, setAttribute } = await import('@react-native-firebase/crashlytics');
  await setAttribute(getCrashlytics(), name, value);
}

/** Tells crash reports apart. */
export const setCrashAttribute = (name: string, value: string): void =>
  void set(name, value).catch(() => undefined);
