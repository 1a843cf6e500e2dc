import { NativeModules, NativeEventEmitter, Platform } from 'react-native';

/** Tells when iOS refused a server because of its certificate. */
export function onPinError(listener: () => void): () => void {
  const emitter = Platform.OS === 'ios' && NativeModules.SSLErrorEventEmitter;
  if (!emitter) return () => undefined;
  const subscription = new NativeEventEmitter(emitter).addListener('SSLErrorOccured', listener);
  return () => subscription.remove();
}
