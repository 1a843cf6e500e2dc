import { useEvent, useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { lockPortrait, unlockOrientation } from './orientation';

export interface VideoSource {
  uri: string;
  /** An adaptive stream; else a file. */
  isStream: boolean;
  /** What the lock screen shows. */
  title: string;
  picture?: string;
}

export interface VideoHandle {
  /** Seconds from the start. */
  seek(position: number): void;
  /** Where it is at this moment. */
  position(): number;
}

/** What a lock screen, a headset or the keys of a keyboard ask for. */
export interface LockScreenControls {
  position: number;
  duration: number;
  /** The position can be changed. */
  canSeek: boolean;
  onSkip: (direction: 'forward' | 'back') => void;
  onSeek: (position: number) => void;
}

export interface VideoProps {
  ref?: Ref<VideoHandle>;
  source: VideoSource;
  paused: boolean;
  rate: number;
  /** "cover" crops the picture to what holds it; else all of it is seen. */
  fit?: 'contain' | 'cover';
  /** The device's own controls lie over it, and can fill the screen with it. */
  hasControls?: boolean;
  /** Offered while they are given. */
  lockScreen?: LockScreenControls;
  /** Seconds. */
  onLoad: (duration: number) => void;
  /** The length has changed: some videos tell it late. */
  onDuration?: (duration: number) => void;
  /** Several times a second while it plays. */
  onProgress: (position: number) => void;
  /** It waits for the network, or goes on after that. */
  onWaiting: (isWaiting: boolean) => void;
  /** Somebody other than the app has paused it or lets it go on. */
  onPausedOutside: (isPaused: boolean) => void;
  onEnd: () => void;
  onError: (reason: unknown) => void;
  style?: StyleProp<ViewStyle>;
}

const setUp = (player: VideoPlayer) => {
  player.timeUpdateEventInterval = 0.25;
  player.staysActiveInBackground = true;
  player.allowsExternalPlayback = false;
};

/** Plays in the background too. The phone's own lock-screen controls act on it directly. */
export function Video(props: VideoProps) {
  const { ref, source, paused, rate, lockScreen, style } = props;
  const { fit = 'contain', hasControls = false } = props;
  const player = useVideoPlayer(null, setUp);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  /** Between the end and the next start the player stands still by itself. */
  const hasEnded = useRef(false);

  useImperativeHandle(ref, () => ({
    seek: (position) => {
      hasEnded.current = false;
      player.currentTime = position;
      // At the end it has stopped by itself.
      if (!paused) player.play();
    },
    position: () => player.currentTime,
  }));

  const load = useEffectEvent(() => {
    const { uri, isStream, title, picture } = source;
    hasEnded.current = false;
    player
      .replaceAsync({
        uri,
        contentType: isStream ? 'hls' : 'auto',
        metadata: { title, artwork: picture },
      })
      .catch(props.onError);
  });
  useEffect(() => load(), [source.uri]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused, source.uri]);
  useEffect(() => {
    Object.assign(player, {
      playbackRate: rate,
      showNowPlayingNotification: lockScreen !== undefined,
    });
  });

  useEventListener(player, 'sourceLoad', ({ duration }) => props.onLoad(duration));
  useEventListener(player, 'timeUpdate', ({ currentTime }) => props.onProgress(currentTime));
  useEventListener(player, 'statusChange', ({ status: now, error }) => {
    if (now === 'error') props.onError(error);
    else props.onWaiting(now === 'loading');
  });
  useEventListener(player, 'playToEnd', () => {
    hasEnded.current = true;
    props.onEnd();
  });
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isPlaying !== paused || hasEnded.current || status !== 'readyToPlay') return;
    props.onPausedOutside(!isPlaying);
  });

  return (
    <VideoView
      player={player}
      nativeControls={hasControls}
      contentFit={fit}
      allowsPictureInPicture
      fullscreenOptions={{ enable: hasControls }}
      onFullscreenEnter={() => void unlockOrientation().catch(() => undefined)}
      onFullscreenExit={() => void lockPortrait().catch(() => undefined)}
      style={style}
    />
  );
}
