import { useEffect, useEffectEvent, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { contentFormatType } from '@/core/enumerations';
import { windowHeight } from '@/core/ui';
import { onPresenceChange } from '@/platform/appPresence';
import { lockLandscape, lockPortrait } from '@/platform/orientation';
import { Video } from '@/platform/video';
import type { VideoHost } from './host';
import { openSettings } from './settings';
import { picturePath } from './source';
import { StartOverlay } from './StartOverlay';
import { SubtitleLine } from './SubtitleLine';
import { subtitleAt } from './subtitles';
import { isVideoRateChangeable } from '@/core/session/switches';
import { UnitVideo } from './UnitVideo';
import { useShowing } from './useShowing';
import { VideoControls } from './VideoControls';
import { Zoom } from './Zoom';

/** How long the controls stay after a touch. */
const controlsTime = 2900;

/** The player stays the same from video to video, and with it the full screen. */
function usePlayer(host: VideoHost) {
  const [player] = useState(() => new UnitVideo(host));
  const state = useSyncExternalStore(player.subscribe, player.read);
  useLayoutEffect(() => player.follow(host));

  const prepare = useEffectEvent(() => player.prepare(host.unit));
  useEffect(() => prepare(), [host.unit.id]);
  useEffect(() => {
    if (host.menuOpenings > 0) player.pauseForMenu();
  }, [player, host.menuOpenings]);
  useEffect(() => {
    const stopListening = onPresenceChange((isPresent) =>
      isPresent ? player.returnToApp() : player.leaveApp(),
    );
    return () => {
      stopListening();
      player.close();
    };
  }, [player]);
  return { player, state };
}

export default function UnitVideoPlayer(host: VideoHost) {
  const { unit, isFullscreen } = host;
  const { player, state } = usePlayer(host);
  const [controlsAreShown, showControls] = useShowing(controlsTime);
  const { source, stage, position, duration, tracks, track, hasPlayed } = state;
  const hasEnded = stage === 'ended';
  const endsHere = hasEnded && !host.hasSequentialNextUnit;
  const hasControls = hasPlayed && (controlsAreShown || endsHere);
  const isBusy = stage === 'started' && (!hasPlayed || state.isWaiting);
  const subtitle = track === null || hasEnded ? undefined : subtitleAt(tracks[track], position);
  const picture = picturePath(unit);

  const touched =
    <A extends unknown[]>(act: (...values: A) => boolean | void) =>
    (...values: A) => {
      // What is refused brings nothing up.
      if (act(...values) !== false) showControls();
    };
  const turn = (wanted: boolean) => {
    void (wanted ? lockLandscape() : lockPortrait()).catch(() => undefined);
    host.onFullScreen(wanted);
  };

  return (
    <Zoom
      enabled={isFullscreen}
      onTap={showControls}
      picture={
        <>
          {source && (
            <Video
              ref={player.attach}
              source={source}
              paused={state.paused}
              rate={player.rate}
              lockScreen={
                state.playsOutside && !host.unitHasSurvey
                  ? {
                      position,
                      duration,
                      canSeek: !hasEnded,
                      onSkip: player.skip,
                      onSeek: player.seek,
                    }
                  : undefined
              }
              onLoad={player.onLoad}
              onProgress={player.onProgress}
              onWaiting={player.onWaiting}
              onPausedOutside={player.onPausedOutside}
              onEnd={player.onEnd}
              onError={player.onError}
              style={StyleSheet.absoluteFill}
            />
          )}
          {unit.course?.contentFormat === contentFormatType.podcast && (
            <Image source={{ uri: picture }} resizeMode="contain" style={styles.cover} />
          )}
        </>
      }
    >
      {subtitle && (
        <SubtitleLine text={subtitle} isFullscreen={isFullscreen} isRaised={hasControls} />
      )}
      {hasControls && (
        <VideoControls
          position={position}
          duration={duration}
          paused={state.paused}
          hasEnded={hasEnded}
          isFullscreen={isFullscreen}
          onSettings={
            isVideoRateChangeable() || tracks.length > 0
              ? () => openSettings(host, player)
              : undefined
          }
          onPlay={touched(player.togglePlay)}
          onReplay={player.replay}
          onSkip={touched(player.skip)}
          onSeek={touched((fraction: number) => player.seek(fraction * duration))}
          onFullScreen={touched(turn)}
        />
      )}
      {isBusy && (
        <View style={styles.busy}>
          <ActivityIndicator size={windowHeight / 10} color="white" />
        </View>
      )}
      {stage === 'waiting' && (
        <StartOverlay picture={picture} hasFailed={state.hasFailed} onPress={player.start} />
      )}
    </Zoom>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
