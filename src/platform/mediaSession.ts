import { useEffect, useEffectEvent } from 'react';
import type { VideoProps } from './video';

const session = globalThis.navigator?.mediaSession as MediaSession | undefined;

/** A browser's way to the lock screen, the headset and the keys for media. */
export function useMediaSession(props: VideoProps): void {
  const { source, paused, rate, lockScreen } = props;
  const skip = useEffectEvent((direction: 'forward' | 'back') => lockScreen?.onSkip(direction));
  const seek = useEffectEvent((position?: number) => {
    if (position !== undefined) lockScreen?.onSeek(position);
  });
  const pause = useEffectEvent((isPaused: boolean) => props.onPausedOutside(isPaused));

  const isOffered = lockScreen !== undefined;
  const canSeek = Boolean(lockScreen?.canSeek);
  const { title, picture } = source ?? {};
  useEffect(() => {
    if (!session || !isOffered) return;
    session.metadata = new MediaMetadata({ title, artwork: picture ? [{ src: picture }] : [] });
    const handlers: Partial<Record<MediaSessionAction, MediaSessionActionHandler>> = {
      play: () => pause(false),
      pause: () => pause(true),
      nexttrack: () => skip('forward'),
      previoustrack: () => skip('back'),
      seekforward: () => skip('forward'),
      seekbackward: () => skip('back'),
      ...(canSeek && { seekto: ({ seekTime }) => seek(seekTime) }),
    };
    const actions = Object.keys(handlers) as MediaSessionAction[];
    for (const action of actions) session.setActionHandler(action, handlers[action] ?? null);
    return () => {
      session.metadata = null;
      session.playbackState = 'none';
      for (const action of actions) session.setActionHandler(action, null);
    };
  }, [isOffered, canSeek, title, picture]);

  const { position = 0, duration = 0 } = lockScreen ?? {};
  useEffect(() => {
    if (!session || !isOffered) return;
    session.playbackState = paused ? 'paused' : 'playing';
    if (duration > 0)
      session.setPositionState({
        duration,
        playbackRate: rate,
        position: Math.min(position, duration),
      });
  }, [isOffered, paused, rate, position, duration]);
}
