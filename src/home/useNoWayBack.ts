import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useScreenBackKey } from '@/core/navigation/useScreenBackKey';

/** Behind the first screen there is only the sign-in. */
export function useNoWayBack(): void {
  const navigation = useNavigation();
  useScreenBackKey(() => true);
  useLayoutEffect(() => {
    navigation.getParent()?.setOptions({ gestureEnabled: false });
  }, [navigation]);
}
