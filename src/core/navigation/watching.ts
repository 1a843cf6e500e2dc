import { useEffect } from 'react';
import { createListeners } from '../listeners';

/** With `rests` the user is still there: the next video will start by itself, or this one fills the screen. */
type Watching = 'plays' | 'rests';

/** Whatever opens would cover them, and the sound would go on. The floating window lies above it. */
const players = new Map<object, Watching>();

const { subscribe, tell } = createListeners();
export const onWatchingChange = subscribe;

export function useWatching(now?: Watching): void {
  useEffect(() => {
    if (!now) return;
    const player = {};
    players.set(player, now);
    return () => {
      players.delete(player);
      tell();
    };
  }, [now]);
}

export const isVideoPlaying = (): boolean => [...players.values()].includes('plays');
/** Whether somebody would be taken out of a video. */
export const isWatching = (): boolean => players.size > 0;
