import { useState } from 'react';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';

/** What somebody picks from a screen's list: it stays picked while they search on. */
export function useChosen<T>(keyOf: (item: T) => unknown) {
  const [chosen, setChosen] = useState<readonly T[]>([]);
  useHeldScreen(chosen.length > 0);
  const isChosen = (item: T) => chosen.some((one) => keyOf(one) === keyOf(item));
  const toggle = (item: T) =>
    setChosen((before) => {
      const others = before.filter((one) => keyOf(one) !== keyOf(item));
      return others.length < before.length ? others : [...before, item];
    });
  return { chosen, isChosen, toggle, clear: () => setChosen([]) };
}
