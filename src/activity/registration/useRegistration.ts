import { useEffect, useEffectEvent, useState } from 'react';
import type { ActivityRecord } from '@/net/records';
import { tabs } from '../tabs/tabs';
import type { ActivityDetailParams } from '../screen/params';
import { register, registerByButton, registersByItself } from './registration';

interface Options {
  /** None until the server has sent it: a card's record may lack the contents. */
  activity: ActivityRecord | null;
  params: ActivityDetailParams;
  activeTabIndex: number;
  showRegistered: (activityId: number) => Promise<void>;
}

/** The user registers by the button, or in a catalogue just by opening the activity. */
export function useRegistration({ activity, params, activeTabIndex, showRegistered }: Options) {
  const [isRunning, setRunning] = useState(false);
  const [waits, setWaits] = useState(false);
  const [ranByItself, setRanByItself] = useState(false);
  const { recommendationID, reset } = params;

  const tryByItself = useEffectEvent(async () => {
    if (!activity || waits || isRunning || !registersByItself(activity)) return;
    setRanByItself(true);
    setRunning(true);
    const outcome = await register({ activity, recommendationID, reset, showRegistered });
    setWaits(outcome === 'waits');
    setRunning(false);
  });
  const isLoaded = activity !== null;
  // Content and About each try when they are opened.
  useEffect(() => {
    if (!isLoaded || activeTabIndex === tabs.other) return;
    const start = setTimeout(() => void tryByItself());
    return () => clearTimeout(start);
  }, [isLoaded, activeTabIndex]);

  return {
    isRunning,
    ranByItself,
    /** The user can register by the button. */
    isOffered: Boolean(activity?.canRegister) && !activity?.canUserRegister && !waits && !isRunning,
    register: async () => {
      if (!activity) return;
      const outcome = await registerByButton({ activity, recommendationID, showRegistered });
      if (outcome === 'waits') setWaits(true);
    },
  };
}
