import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Asks the handler when the back key is pressed; true means that it took the press. */
export function useBackKey(handler: () => boolean, enabled = true): void {
  const ask = useEffectEvent(handler);
  useEffect(() => {
    if (!enabled) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => ask());
    return () => subscription.remove();
  }, [enabled]);
}

/** The navigation container follows the key by itself on phones. */
export function startBackKey(_goBack: () => boolean): void {}
