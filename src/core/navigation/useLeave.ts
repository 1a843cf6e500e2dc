import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Takes this very screen away, also when another has opened above it. */
export function useLeave() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return {
    isHere: () => isHere.current,
    /** With `count`, those too that it was opened from. */
    leave: (count = 1) => {
      const stack = navigation.getState();
      if (!isHere.current || !stack) return;
      const outer = navigation.getParent();
      const place = stack.routes.findIndex((route) => route.key === key);
      // The first screen of a copy goes with the copy.
      if (place < count && outer)
        outer.dispatch({ ...StackActions.pop(), target: outer.getState()?.key });
      else navigation.dispatch({ ...StackActions.pop(count), target: stack.key });
    },
  };
}
