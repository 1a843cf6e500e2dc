/*
 * Shows a unit's video and decides which layers lie over it. usePlayer gives the player, which
 * takes the commands, and its state, from which the flags below are worked out anew at each
 * render. Zoom holds the picture and feels the touches; a tap brings up the controls for a limited
 * time. Before the start a start overlay covers the picture, and after the end either the next
 * unit is awaited or the controls stay with their replay button.
 */
import { useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useWatching } from '@/core/navigation/watching';
import { designHeight, Touchable } from '@/core/ui';
import { lockLandscape, lockPortrait } from '@/platform/orientation';
import type { VideoHost } from './host';
import { PlayedVideo } from './PlayedVideo';
import { openSettings } from './openSettings';
import { picturePath } from './source';
import { StartOverlay } from './StartOverlay';
import { SubtitleLine } from './SubtitleLine';
import { subtitleAt } from './subtitles';
import { isVideoRateChangeable } from '@/core/rules/switches';
import { usePlayer } from './usePlayer';
import { useLasting, useShowing } from './useShowing';
import { LeaveFullscreenButton, VideoControls } from './VideoControls';
import { Zoom } from './Zoom';

/** How long the controls stay after a touch. */
const controlsTime = 2900;
/** After this time an ended video no longer counts on the next one, and can be started over. */
const nextComesWithin = 4000;

export default function UnitVideoPlayer(host: VideoHost) {
  const { unit, isFullscreen } = host;
  const { video } = useLanguage();
  const { player, state } = usePlayer(host);
  const [controlsAreShown, showControls] = useShowing(controlsTime);
  const { stage, position, duration, tracks, track, hasPlayed } = state;
  const hasEnded = stage === 'ended';
  const nextIsLate = useLasting(hasEnded, nextComesWithin);
  // With a next unit to come, the first 4000 ms after the end count as followed, so no replay
  // button flashes up between two videos. If the next one hasn't come by then, the controls
  // appear.
  const isFollowed = hasEnded && host.hasSequentialNextUnit && !nextIsLate;
  const hasControls = hasPlayed && (controlsAreShown || (hasEnded && !isFollowed));
  // A video that is just starting counts as playing even while it is still marked as paused.
  const plays = stage === 'started' && (state.isStarting || !state.paused);
  useWatching(plays ? 'plays' : isFollowed || isFullscreen ? 'rests' : undefined);
  const isBusy = stage === 'started' && (!hasPlayed || state.isWaiting);
  // The first track has index 0, so the test must be against null, not for truth.
  const subtitle = track === null || hasEnded ? undefined : subtitleAt(tracks[track], position);
  const picture = picturePath(unit);

  // Wraps a command so that it also brings up the controls. Only a plain false counts as refused:
  // a command that returns nothing still shows them, while seeking with a duration of 0 gives
  // false and doesn't.
  const touched =
    <A extends unknown[]>(act: (...values: A) => boolean | void) =>
    (...values: A) => {
      // What is refused brings nothing up.
      if (act(...values) !== false) showControls();
    };
  const turn = (wanted: boolean) => {
    // Full screen doesn't wait for the screen to turn, and a failed turn is ignored, so the host
    // hears of the change either way.
    void (wanted ? lockLandscape() : lockPortrait()).catch(() => undefined);
    host.onFullScreen(wanted);
  };
  // What takes the player's place, as when the unit's time is over, has no way out of full screen.
  const leave = useEffectEvent(() => {
    if (isFullscreen) turn(false);
  });
  // The empty list makes this cleanup run only when the player goes away. The effect event lets it
  // see the latest isFullscreen rather than that of the first render.
  useEffect(() => () => leave(), []);

  return (
    <Zoom
      enabled={isFullscreen}
      onTap={showControls}
      picture={
        <PlayedVideo player={player} state={state} unit={unit} isOutside={!host.unitHasSurvey} />
      }
    >
      {hasPlayed && !hasControls && (
        // For keys and screen readers; fingers reach the picture below.
        <Touchable accessibilityLabel={video} onPress={showControls} style={styles.reach} />
      )}
      {hasControls && (
        <VideoControls
          position={position}
          duration={duration}
          paused={state.paused}
          hasEnded={hasEnded}
          isFullscreen={isFullscreen}
          onFocus={showControls}
          onSettings={
            isVideoRateChangeable() || tracks.length > 0
              ? () => openSettings(host, player)
              : undefined
          }
          onPlay={touched(player.togglePlay)}
          onReplay={player.replay}
          onSkip={touched(player.skip)}
          onSeek={touched((fraction: number) => duration > 0 && player.seek(fraction * duration))}
          onFullScreen={host.fileUri && Platform.OS === 'android' ? undefined : touched(turn)}
        />
      )}
      {subtitle && (
        <SubtitleLine text={subtitle} isFullscreen={isFullscreen} isRaised={hasControls} />
      )}
      {isBusy && (
        <View style={styles.busy}>
          <ActivityIndicator size={designHeight / 10} color="white" />
        </View>
      )}
      {stage === 'waiting' && (
        <StartOverlay
          picture={picture}
          isTall={host.fileUri !== undefined}
          hasFailed={state.hasFailed}
          onPress={player.start}
        />
      )}
      {isFullscreen && (!hasPlayed || hasEnded) && (
        <LeaveFullscreenButton onPress={() => turn(false)} />
      )}
    </Zoom>
  );
}

const styles = StyleSheet.create({
  reach: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
