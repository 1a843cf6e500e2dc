import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { askBeforePageCloses } from '@/platform/pageClosing';
import { holdScreen, isHeld, leaveHeld, type Holder } from './held';

interface Manners extends Pick<Holder, 'ask'> {
  /** The user's own way back is asked about too, not only what comes from outside. */
  asksAlways?: boolean;
  /** Runs when the user has agreed to lose it. */
  discard?: () => void;
}

/**
 * Says that the screen holds something: a text or answers that aren't sent, an exam that runs, a
 * duty. A push, a link or a survey then opens above it, waits, or asks before it replaces it.
 */
export function useHeldScreen(
  holds: boolean,
  { ask, asksAlways = false, discard }: Manners = {},
): void {
  const { key } = useRoute();
  const navigation = useNavigation();
  const latest = useRef({ holds, ask, discard });
  useEffect(() => {
    latest.current = { holds, ask, discard };
  });
  useEffect(
    () =>
      holdScreen(key, {
        holds: () => latest.current.holds,
        discard: () => latest.current.discard?.(),
        ask: ask && ((leave) => latest.current.ask?.(leave)),
      }),
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only whether there is one matters
    [key, ask === undefined],
  );
  usePreventRemove(holds && asksAlways, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    // Whoever is signed out can't stay, and whoever has agreed isn't asked again.
    if (action.type === 'REPLACE' || action.type === 'RESET' || !isHeld(key)) leave();
    else leaveHeld([key], leave);
  });
  const asksBrowser = holds && asksAlways;
  useEffect(() => (asksBrowser ? askBeforePageCloses() : undefined), [asksBrowser]);
}
