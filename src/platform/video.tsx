import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import {
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type Ref,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FloatingPlayer, setUpPlayer } from './floatingPicture';
import { lockPortrait, unlockOrientation } from './orientation';
import { useOwnSheet } from './sheets';
import { Soon } from './timers';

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
  /** None while the next one is waited for: the player keeps the video that is over. */
  source?: VideoSource;
  paused: boolean;
  /**
   * One video is over and the next will follow: a phone's player isn't stopped, although `paused` is
   * set. It begins what it is given as soon as it can.
   */
  isBetween?: boolean;
  rate: number;
  /** "cover" crops the picture to what holds it; else all of it is seen. */
  fit?: 'contain' | 'cover';
  /** The device's own controls lie over it, and can fill the screen with it. */
  hasControls?: boolean;
  /** Else it pauses when the user leaves the app. */
  playsInBackground?: boolean;
  /** Offered while they are given. */
  lockScreen?: LockScreenControls;
  /** Seconds. */
  onLoad: (duration: number) => void;
  /** The length has changed: some videos tell it late. */
  onDuration?: (duration: number) => void;
  /** Several times a second while it plays; on Android also while it stands. */
  onProgress: (position: number) => void;
  /** It waits for the network, or goes on after that. */
  onWaiting: (isWaiting: boolean) => void;
  /** Somebody other than the app has paused it or lets it go on. */
  onPausedOutside: (isPaused: boolean) => void;
  onEnd: () => void;
  onError: (reason: unknown) => void;
  style?: StyleProp<ViewStyle>;
}

/** Milliseconds within which a player gets over a seek, a new rate or an order. */
const settling = 300;

/** Milliseconds in which a player may still tell the place that it is leaving. */
const seeking = 1000;

/** The phone's own lock-screen controls act on the player directly. */
function usePlayback(player: VideoPlayer, props: VideoProps): void {
  const { ref, source, paused, rate, hasControls = false, playsInBackground = false } = props;
  const { isBetween = false } = props;
  /** Players without a video also tell that they have loaded it and reached its end. */
  const canEnd = useRef(false);
  const sought = useRef({ position: 0, at: 0 });

  useImperativeHandle(ref, () => ({
    seek: (position) => {
      sought.current = { position, at: Date.now() };
      player.currentTime = position;
      // At the end it has stopped by itself.
      if (!paused) player.play();
    },
    position: () => player.currentTime,
  }));

  const load = useEffectEvent(async () => {
    if (!source) return;
    const { uri, isStream, title, picture } = source;
    await player.replaceAsync({
      uri,
      contentType: isStream ? 'hls' : 'auto',
      metadata: { title, artwork: picture },
    });
  });
  const fail = useEffectEvent((reason: unknown) => props.onError(reason));
  useEffect(() => {
    let isOver = false;
    canEnd.current = false;
    load().catch((reason) => isOver || fail(reason));
    return () => {
      isOver = true;
    };
  }, [player, source?.uri]);

  useEffect(() => {
    // A pause ends Android's foreground service, and an app in the background gets no new one.
    if (isBetween) return;
    if (paused) return player.pause();
    // Android then takes all of the app's notifications away when the player closes: one that has
    // only been looked at costs nobody theirs.
    if (playsInBackground) Object.assign(player, { staysActiveInBackground: true });
    // On iPhones a rate starts the video: one that stands gets it when it goes on. With the device's
    // controls the user has chosen it.
    if (!hasControls) Object.assign(player, { playbackRate: rate });
    player.play();
  }, [player, paused, isBetween, rate, source?.uri, hasControls, playsInBackground]);

  // Its controls can always start and move the video.
  const hasLockScreen = props.lockScreen?.canSeek ?? false;
  useEffect(() => {
    Object.assign(player, { showNowPlayingNotification: hasLockScreen });
  }, [player, hasLockScreen]);

  const compare = useEffectEvent(() => {
    if (!canEnd.current || player.status !== 'readyToPlay' || player.playing !== paused) return;
    props.onPausedOutside(!paused);
  });
  const [settled] = useState(() => new Soon(settling));
  useEffect(() => {
    const listening = player.addListener('playingChange', ({ isPlaying }) => {
      if (isPlaying) canEnd.current = true;
      settled.begin(() => compare());
    });
    return () => {
      listening.remove();
      settled.cancel();
    };
  }, [player, paused, settled]);

  useEventListener(player, 'sourceLoad', ({ videoSource, duration }) => {
    if (!videoSource) return;
    canEnd.current = true;
    // For a length that it doesn't know, Android has a negative number, and an iPhone none.
    props.onLoad(Math.max(duration || 0, 0));
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    const { position, at } = sought.current;
    const isLeaving = Date.now() - at < seeking && Math.abs(currentTime - position) > 2;
    if (!isLeaving) props.onProgress(currentTime);
    settled.check();
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    if (status === 'error') props.onError(error);
    else props.onWaiting(status === 'loading');
    if (status === 'readyToPlay' && canEnd.current)
      props.onDuration?.(Math.max(player.duration, 0));
  });
  useEventListener(player, 'playToEnd', () => {
    if (!canEnd.current) return;
    canEnd.current = false;
    props.onEnd();
  });
}

/** The floating window shows the picture, also between two videos. */
function FloatingVideo({ player, ...props }: VideoProps & { player: VideoPlayer }) {
  usePlayback(player, props);
  // Before the window, which may be closing too, lets go of its player.
  useLayoutEffect(
    () => () => {
      Object.assign(player, { showNowPlayingNotification: false });
      player.pause();
      player.replaceAsync(null).catch(() => undefined);
    },
    [player],
  );
  return null;
}

function PlacedVideo(props: VideoProps) {
  const { fit = 'contain', hasControls = false, style } = props;
  const player = useVideoPlayer(null, setUpPlayer);
  usePlayback(player, props);
  const [isFullscreen, setFullscreen] = useState(false);
  useOwnSheet(isFullscreen);
  // A video that fails in full screen is taken away without telling that this has ended.
  useEffect(() => {
    if (!isFullscreen) return;
    void unlockOrientation().catch(() => undefined);
    return () => void lockPortrait().catch(() => undefined);
  }, [isFullscreen]);
  return (
    <VideoView
      player={player}
      nativeControls={hasControls}
      contentFit={fit}
      allowsPictureInPicture
      fullscreenOptions={{ enable: hasControls }}
      onFullscreenEnter={() => setFullscreen(true)}
      onFullscreenExit={() => setFullscreen(false)}
      style={style}
    />
  );
}

export function Video(props: VideoProps) {
  const player = use(FloatingPlayer);
  return player ? <FloatingVideo {...props} player={player} /> : <PlacedVideo {...props} />;
}
