import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isWatching, onWatchingChange } from '@/core/navigation/watching';
import { delayedPromise } from '@/core/text';
import type { ActivityRecord, UnitProgressId } from '@/net/records';
import { Retries } from '@/platform/retries';

/**
 * Remembers the units that were reported while the activity couldn't be loaded again, or the user had
 * no eyes for what follows from them, until a later load.
 */
export function useMissedLoads(isHere: () => boolean) {
  const [retries] = useState(() => new Retries());
  const [missed] = useState(() => new Set<UnitProgressId>());
  useEffect(() => () => retries.cancel(), [retries]);

  const loadAgain = useRef<() => Promise<unknown>>(undefined);
  const catchUp = useEffectEvent(() => {
    if (missed.size && !isWatching() && isHere()) void loadAgain.current?.().catch(() => undefined);
  });
  // No other load comes when a video is paused or left. Between two that follow each other, nobody
  // watches for a moment.
  useEffect(() => onWatchingChange(() => void delayedPromise(0).then(() => catchUp())), []);

  const keep = (reported: readonly UnitProgressId[]) =>
    reported.forEach((each) => missed.add(each));

  function tryLater(reload: () => Promise<unknown>): void {
    if (isHere()) retries.begin(() => void reload().catch(() => tryLater(reload)));
  }

  /** Answers with the activity and all units that it tells news of. */
  async function follow(
    load: () => Promise<ActivityRecord>,
    unitID: UnitProgressId | null,
    reload: () => Promise<unknown>,
  ): Promise<[ActivityRecord, UnitProgressId[]]> {
    loadAgain.current = reload;
    if (unitID !== null) missed.add(unitID);
    // What is reported from now on may be too late for this load.
    const reported = [...missed];
    missed.clear();
    try {
      const loaded = await load();
      if (!missed.size) retries.settle();
      return [loaded, reported];
    } catch (reason) {
      keep(reported);
      tryLater(reload);
      throw reason;
    }
  }

  return { follow, keep };
}
