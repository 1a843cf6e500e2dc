import { TurboModuleRegistry } from 'react-native';

async function log(item: Record<string, string>): Promise<void> {
  // Editions without an account at the service are built without its module.
  if (!TurboModuleRegistry.get('NativeRNFBTurboAnalytics')) return;
  const { getAnalytics, logEvent } = await import('@react-native-firebase/analytics');
  logEvent(getAnalytics(), 'view_item', item as object);
}

/** Nobody waits for it, and nothing depends on it. */
export const logViewItem = (item: Record<string, string>): void =>
  void log(item).catch(() => undefined);
