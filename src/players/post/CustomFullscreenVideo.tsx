/*
 * Plays a post's video over the whole screen, from the position the post had reached. The route's
 * parameters bring the source, that position and a function to call back. The shared player and
 * stage do the playing, and when the screen goes away the last position is handed to the post.
 */
import { useEffect, useEffectEvent } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { useLandscape } from '../useLandscape';
import { PostVideoStage } from './PostVideoStage';
import { usePostVideo } from './usePostVideo';

/**
 * Adds this screen's parameters to the shared route types, so that useParams knows them by the
 * screen's name.
 */
declare module '@/core/navigation/routes' {
  interface RouteParams {
    CustomFullscreenVideo: {
      videoUrl: string;
      /** "m3u8" for a stream. */
      videoSourceType: string;
      /** Seconds. */
      currentTime: number;
      /** Hands back how far the user has come. */
      setSeekFromFullscreen: (position: number) => void;
    };
  }
}

/** A post's video across the whole screen. */
export default function CustomFullscreenVideo() {
  const params = useParams('CustomFullscreenVideo');
  const player = usePostVideo({ startsAt: params.currentTime, plays: true });
  useLandscape();
  // The cleanup below is set up once, at the first render; the effect event lets it read the
  // latest position instead of the first.
  const handBack = useEffectEvent(() => params.setSeekFromFullscreen?.(player.position));
  // However the user leaves.
  useEffect(() => () => handBack(), []);
  const source = { uri: params.videoUrl, isStream: params.videoSourceType === 'm3u8' };
  // A playback error leads back to the post too.
  const leave = () => void NavigationService.goBack();
  return (
    <SafeAreaView style={styles.screen}>
      <StatusBar hidden />
      <PostVideoStage
        isFullscreen
        player={player}
        source={source}
        onFullscreen={leave}
        onError={leave}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: 'black', flex: 1 } });
