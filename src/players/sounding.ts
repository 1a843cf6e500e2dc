import { useEffect, useEffectEvent } from 'react';

/** Pauses the one player that sounds: two at once would talk over each other. */
let pauseSounding: (() => void) | undefined;

/** A player that begins to play pauses the one before, wherever that is, and is paused by the next. */
export function useSounding(plays: boolean, pause: () => void): void {
  const pauseNow = useEffectEvent(pause);
  useEffect(() => {
    if (!plays) return;
    const pauseThis = () => pauseNow();
    const pauseOther = pauseSounding;
    pauseSounding = pauseThis;
    pauseOther?.();
    return () => {
      if (pauseSounding === pauseThis) pauseSounding = undefined;
    };
  }, [plays]);
}
