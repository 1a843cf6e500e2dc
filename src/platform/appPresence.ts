import { AppState } from 'react-native';

/** Tells when the user leaves the app or the phone locks, and when they are back. */
export function onPresenceChange(listener: (isPresent: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) =>
    listener(state !== 'inactive' && state !== 'background'),
  );
  return () => subscription.remove();
}
