import { useEffect, useEffectEvent } from 'react';
import { getSmallestSession } from '@/core/rules';
import { sessionTolerance } from '@/core/rules/switches';
import type { SessionRecord } from '@/net/records';
import { atServerTime } from '../screen/atServerTime';

const none: SessionRecord[] = [];

/** Loads again when the next session opens, begins or ends: then people may join, or no longer. */
export function useSessionRefresh(
  sessions: readonly SessionRecord[] = none,
  refresh: () => unknown,
): void {
  const run = useEffectEvent(() => void refresh());
  useEffect(() => {
    const { smallest } = getSmallestSession(sessions, sessionTolerance());
    return smallest ? atServerTime(smallest.startsOn, () => run()) : undefined;
  }, [sessions]);
}
