import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';
import { Platform } from 'react-native';

const reason = 'reading';

/** Whoever reads doesn't touch the screen: iPhones would lock it. */
export function useAwakeScreen(): void {
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    activateKeepAwakeAsync(reason).catch(() => undefined);
    return () => void deactivateKeepAwake(reason).catch(() => undefined);
  }, []);
}
