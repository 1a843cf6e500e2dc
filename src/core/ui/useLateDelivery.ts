import { useEffect, useEffectEvent } from 'react';
import { lateDelivery } from '@/net/delivered';

/** Runs when something that had waited has reached the server: what is shown may be older. */
export function useLateDelivery(learn: (unitIDs?: readonly number[]) => unknown): void {
  const run = useEffectEvent((unitIDs?: readonly number[]) => void learn(unitIDs));
  useEffect(() => lateDelivery.subscribe((unitIDs) => run(unitIDs)), []);
}
