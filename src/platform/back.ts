import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Asks the handler when the back key is pressed; true means that it took the press. */
export function useBackKey(handler: () => boolean, enabled = true): void {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  useEffect(() => {
    if (!enabled) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => latest.current());
    return () => subscription.remove();
  }, [enabled]);
}

/** The navigation container follows the key by itself on phones. */
export function startBackKey(_goBack: () => boolean): void {}
