/*
 * Starts a ten-minute timer while the user reads and shows a warning when it runs out. The
 * returned function counts a touch, and each new count restarts the timer. On Android no timer is
 * set.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform } from 'react-native';
import { language } from '@/core/language';
import { hide, modals, show } from '@/core/modal';
import { store } from '@/core/store';

const tenMinutes = 600_000;

/** Asks whoever touches nothing for long whether they still read; without an answer they leave. */
export function useInactivity(isReading: boolean, leave: () => void) {
  const [touches, setTouches] = useState(0);
  const touch = () => setTouches((before) => before + 1);
  const warn = useEffectEvent(() => {
    store.dispatch(
      show(modals.inactivityWarning, {
        header: language.warning,
        text: language.timeoutWarning,
        buttonText: language.ok,
        // The touch starts a fresh ten minutes; without it no second warning would come.
        func: () => {
          touch();
          store.dispatch(hide());
        },
        goBackPage: () => {
          store.dispatch(hide());
          leave();
        },
      }),
    );
  });
  useEffect(() => {
    if (!isReading || Platform.OS === 'android') return;
    const timer = setTimeout(() => warn(), tenMinutes);
    return () => clearTimeout(timer);
  }, [isReading, touches]);
  return touch;
}
