import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/**
 * An iPhone hands a swipe that a screen refuses to the stack around it, which would close with all
 * its screens: only the first of them may be swiped away so.
 */
export function OuterSwipe({ isAllowed }: { isAllowed: boolean }) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (!isFocused) return;
    const isFirst = navigation.getState()?.routes[0]?.key === key;
    navigation.getParent()?.setOptions({ gestureEnabled: isAllowed && isFirst });
  }, [navigation, key, isFocused, isAllowed]);
  return null;
}
