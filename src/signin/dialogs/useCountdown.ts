import { useEffect, useState } from 'react';
import { store } from '@/core/store';
import { setCurrentTime } from '@/core/store/coutdown';

/** The seconds that are left of a wait that begins now; below zero it is over and stands still. */
export function useCountdown(total: number): number {
  const [remaining, setRemaining] = useState(total);
  useEffect(() => {
    store.dispatch(setCurrentTime(Date.now()));
    const timer = setInterval(() => {
      // Told by the clock: a timer rests while the app is in the background.
      const start = store.getState().coutdown.time ?? 0;
      const left = total - Math.floor((Date.now() - start) / 1000);
      setRemaining(left);
      if (left < 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [total]);
  return remaining;
}
