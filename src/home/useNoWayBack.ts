import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useBackKey } from '@/platform/back';

/** Behind the first screen there is only the sign-in. */
export function useNoWayBack(): void {
  const navigation = useNavigation();
  useBackKey(() => true, useIsFocused());
  useLayoutEffect(() => {
    navigation.getParent()?.setOptions({ gestureEnabled: false });
  }, [navigation]);
}
