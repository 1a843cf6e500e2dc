import { useEffect, useEffectEvent, useState } from 'react';
import { store } from '@/core/store';
import { setCurrentTime } from '@/core/store/coutdown';

/** The seconds that are left of a wait that begins now; below zero it is over and stands still. */
export function useStoppableCountdown(total: number, onOver: () => void = () => undefined) {
  const [remaining, setRemaining] = useState(total);
  // Each start is a wait of its own, also when nothing stopped the one before.
  const [wait, setWait] = useState({ runs: true });
  const tellOver = useEffectEvent(onOver);

  useEffect(() => {
    if (!wait.runs) return;
    store.dispatch(setCurrentTime(Date.now()));
    const timer = setInterval(() => {
      // Told by the clock: a timer rests while the app is in the background.
      const start = store.getState().coutdown.time ?? 0;
      const left = total - Math.floor((Date.now() - start) / 1000);
      setRemaining(left);
      if (left >= 0) return;
      clearInterval(timer);
      tellOver();
    }, 1000);
    return () => clearInterval(timer);
  }, [total, wait]);

  return {
    remaining,
    start: () => {
      setRemaining(total);
      setWait({ runs: true });
    },
    stop: () => setWait({ runs: false }),
  };
}

export const useCountdown = (total: number): number => useStoppableCountdown(total).remaining;
