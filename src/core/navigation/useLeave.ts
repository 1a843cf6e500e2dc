import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/** Takes this very screen away, also when another has opened above it. */
export function useLeave() {
  const navigation = useNavigation();
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return {
    isHere: () => isHere.current,
    leave: () => {
      const stack = navigation.getState()?.key;
      if (isHere.current) navigation.dispatch({ ...CommonActions.goBack(), target: stack });
    },
  };
}
