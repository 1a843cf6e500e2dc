import { useEffect, useEffectEvent } from 'react';

/** Tells the exam whether the shown question is settled, also when it was answered earlier. */
export function useSettled(isSettled: boolean, onSettled: (isSettled: boolean) => void): void {
  const tell = useEffectEvent(onSettled);
  useEffect(() => {
    tell(isSettled);
  }, [isSettled]);
}
