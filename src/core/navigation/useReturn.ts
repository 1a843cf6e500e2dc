import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef } from 'react';

/** Runs something whenever the screen comes back into sight; not when it opens. */
export function useReturn(run: () => void): void {
  const latest = useRef(run);
  useLayoutEffect(() => {
    latest.current = run;
  });
  const isOpening = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (!isOpening.current) latest.current();
      isOpening.current = false;
    }, []),
  );
}
