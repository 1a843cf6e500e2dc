import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { lockLandscape, lockPortrait } from '@/platform/orientation';

/** For a screen that is all video: no header, and the device on its side. */
export function useLandscape(): void {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation]);
  useEffect(() => {
    void lockLandscape().catch(() => undefined);
    return () => void lockPortrait().catch(() => undefined);
  }, []);
}
