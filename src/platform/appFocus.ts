import { AppState, Platform } from 'react-native';

/** Tells when the app stops being what the user looks at, and when it is again. */
export function onFocusChange(listener: (hasFocus: boolean) => void): () => void {
  // Android's window loses the focus without the app going to the background: the notification
  // drawer is drawn above it.
  const subscriptions =
    Platform.OS === 'android'
      ? [
          AppState.addEventListener('focus', () => listener(true)),
          AppState.addEventListener('blur', () => listener(false)),
        ]
      : [AppState.addEventListener('change', (state) => listener(state === 'active'))];
  return () => subscriptions.forEach((subscription) => subscription.remove());
}
