import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { letGo } from './held';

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
  const close = (count: number) => {
    const stack = navigation.getState();
    if (!isHere.current || !stack) return;
    const outer = navigation.getParent();
    const place = stack.routes.findIndex((route) => route.key === key);
    // It has gone already, by a second tap.
    if (place < 0) return;
    const closed = stack.routes.slice(Math.max(0, place + 1 - count), place + 1);
    closed.forEach((route) => letGo(route.key));
    // The first screen of a copy goes with the copy.
    if (place < count && outer)
      outer.dispatch({ ...StackActions.pop(), target: outer.getState()?.key });
    else navigation.dispatch({ ...StackActions.pop(count), source: key, target: stack.key });
  };
  return {
    isHere: () => isHere.current,
    leave: () => close(1),
    /** Takes the screen away with the one that it was opened from. */
    leaveBoth: () => close(2),
  };
}
