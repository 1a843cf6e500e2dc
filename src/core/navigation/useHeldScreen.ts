import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { askBeforePageCloses } from '@/platform/pageClosing';
import { holdScreen, isHeld, leaveHeld, letGo, type Holder } from './held';

type Whether = boolean | (() => boolean);
const isSo = (whether: Whether) => (typeof whether === 'function' ? whether() : whether);

interface Manners extends Pick<Holder, 'ask' | 'isDuty'> {
  /** The user's own way back is asked about too, not only what comes from outside. */
  asksAlways?: boolean;
  /** Runs when the user has agreed to lose it. */
  discard?: () => void;
  /** Whether a duty holds something that was entered, which a browser's page loses when it closes. */
  isEntered?: Whether;
}

/**
 * Says that the screen holds something: a text or answers that aren't sent, an exam that runs, a
 * duty. A push, a link or a survey then opens above it, waits, or asks before it replaces it.
 * Call the answered function when it is sent or saved, before the screen leads elsewhere.
 */
export function useHeldScreen(
  holds: Whether,
  { ask, asksAlways = false, discard, isDuty = false, isEntered = !isDuty }: Manners = {},
): () => void {
  const { key } = useRoute();
  const navigation = useNavigation();
  const latest = useRef({ holds, ask, discard, isEntered });
  useEffect(() => {
    latest.current = { holds, ask, discard, isEntered };
  });
  useEffect(
    () =>
      holdScreen(key, {
        isDuty,
        holds: () => isSo(latest.current.holds),
        discard: () => latest.current.discard?.(),
        ask: ask && ((leave) => latest.current.ask?.(leave)),
      }),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only whether there is one matters
    [key, isDuty, ask === undefined],
  );
  const asksBack = holds === true && asksAlways;
  usePreventRemove(asksBack, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // Whoever is signed out can't stay, and whoever has agreed isn't asked again.
    if (action.type === 'REPLACE' || action.type === 'RESET' || !isHeld(key)) leave();
    else leaveHeld([key], leave);
  });
  useEffect(() => askBeforePageCloses(() => isHeld(key) && isSo(latest.current.isEntered)), [key]);
  return () => letGo(key);
}
