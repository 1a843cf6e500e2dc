/*
 * Shows a hosted video inside a post, first as a picture with a start button. Pressing it looks up
 * a playable source, and the result chooses between the player and the same overlay with a
 * failure. On iOS the video brings its own controls; elsewhere the shared stage draws them and
 * opens the full screen. A playback error leads back to the overlay, where the user can try again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { NavigationService } from '@/core/navigation';
import { useWatching } from '@/core/navigation/watching';
import type { HostedVideoInfo } from '@/net/hostedVideo';
import { Video } from '@/platform/video';
import { StartOverlay } from '../video/StartOverlay';
import { useSounding } from '../sounding';
import { playableOf } from '../video/source';
import { PostVideoStage } from './PostVideoStage';
import { usePostVideo } from './usePostVideo';

interface Props {
  videoInfo: HostedVideoInfo;
  /** The post is looked at on a screen of its own. */
  clickedDetail?: boolean;
}

type Source = { uri: string; isStream: boolean };

/** A hosted video inside a post. A wall has many: each is loaded when it is started. */
export function PostVideoPlayer({ videoInfo, clickedDetail = false }: Props) {
  // Undefined until the first press. Just the object form mounts a player, so the two words and
  // undefined all show the overlay.
  const [source, setSource] = useState<Source | 'loading' | 'failed'>();
  const start = async () => {
    setSource('loading');
    // A lookup that throws and one that finds nothing both end as "failed".
    setSource((await playableOf(videoInfo).catch(() => undefined)) ?? 'failed');
  };
  const fail = () => setSource('failed');
  if (typeof source !== 'object')
    return (
      <View style={styles.box}>
        <StartOverlay
          picture={videoInfo.Thumbnail}
          hasFailed={source === 'failed'}
          onPress={() => source !== 'loading' && void start()}
        />
      </View>
    );
  const Player = Platform.OS === 'ios' ? NativePlayer : OverlayPlayer;
  return (
    <View style={styles.box}>
      <Player
        source={source}
        isPaused={clickedDetail}
        poster={videoInfo.Thumbnail}
        onError={fail}
      />
    </View>
  );
}

interface PlayerProps {
  source: Source;
  isPaused: boolean;
  poster?: string | null;
  onError: () => void;
}

function OverlayPlayer({ source, isPaused, poster, onError }: PlayerProps) {
  const player = usePostVideo({ plays: true });
  const pause = useEffectEvent(player.pause);
  // The player starts out playing, so a post already on its own screen is paused right after
  // mounting. When isPaused turns false again, nothing resumes by itself.
  useEffect(() => {
    if (isPaused) pause();
  }, [isPaused]);
  const openFullscreen = () => {
    // Otherwise this video would go on beneath the full screen.
    player.pause();
    void NavigationService.navigate('CustomFullscreenVideo', {
      videoUrl: source.uri,
      videoSourceType: source.isStream ? 'm3u8' : '',
      currentTime: player.position,
      setSeekFromFullscreen: player.seek,
    });
  };
  return (
    <PostVideoStage
      player={player}
      source={source}
      poster={poster}
      onFullscreen={openFullscreen}
      onError={onError}
    />
  );
}

/**
 * The native controls show progress and waiting themselves, so these events need no state here.
 */
const ignore = () => undefined;

function NativePlayer({ source, isPaused, onError }: PlayerProps) {
  const [paused, setPaused] = useState(isPaused);
  const [wasPaused, setWasPaused] = useState(isPaused);
  const pause = () => setPaused(true);
  // Follows a change of the prop during render, before the video gets its props. Comparing with
  // the former value lets the user play again while isPaused stays true.
  if (isPaused !== wasPaused) {
    setWasPaused(isPaused);
    if (isPaused) pause();
  }
  // Playing here pauses whatever else sounds, and the next video to sound calls pause.
  useSounding(!paused, pause);
  useWatching(paused ? undefined : 'plays');
  return (
    <Video
      hasControls
      source={{ ...source, title: '' }}
      paused={paused}
      rate={1}
      onLoad={ignore}
      onProgress={ignore}
      onWaiting={ignore}
      onPausedOutside={setPaused}
      onEnd={pause}
      onError={onError}
      style={StyleSheet.absoluteFill}
    />
  );
}

const styles = StyleSheet.create({
  box: { backgroundColor: 'black', borderRadius: 10, flex: 1, overflow: 'hidden' },
});
