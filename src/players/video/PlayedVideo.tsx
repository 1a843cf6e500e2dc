/*
 * Renders a player's state as a video and hands the video's events back to that player, so nothing
 * is decided here about progress or order. The unit's picture lies over the video when it has
 * failed, and for a podcast.
 */
import { Image, StyleSheet } from 'react-native';
import { contentFormatType } from '@/core/enumerations';
import type { UnitRecord } from '@/net/records';
import { Video } from '@/platform/video';
import { picturePath } from './source';
import type { UnitVideo } from './UnitVideo';
import type { VideoState } from './videoState';

interface Props {
  player: UnitVideo;
  state: VideoState;
  unit: UnitRecord;
  /** The lock screen may control it. */
  isOutside: boolean;
}

/** What a player plays, without anything to touch. */
export function PlayedVideo({ player, state, unit, isOutside }: Props) {
  const { source, stage, position, duration } = state;
  // Between two videos the element stays mounted without a source, so that the lock screen keeps
  // its player. A view that the lock screen may not control has no reason for that and drops it.
  const isBetween = state.isBetween && isOutside;
  return (
    <>
      {(source || isBetween) && (
        <Video
          ref={player.attach}
          source={source}
          paused={state.paused}
          isBetween={isBetween}
          rate={player.rate}
          playsInBackground
          lockScreen={
            state.playsOutside && isOutside
              ? {
                  position,
                  duration,
                  canSeek: stage !== 'ended' || isBetween,
                  onSkip: player.skip,
                  onSeek: player.seek,
                }
              : undefined
          }
          onLoad={player.onLoad}
          onDuration={player.onDuration}
          onProgress={player.onProgress}
          onWaiting={player.onWaiting}
          onPausedOutside={player.onPausedOutside}
          onEnd={player.onEnd}
          onError={player.onError}
          style={StyleSheet.absoluteFill}
        />
      )}
      {(state.hasFailed || unit.course?.contentFormat === contentFormatType.podcast) && (
        <Image source={{ uri: picturePath(unit) }} resizeMode="contain" style={styles.cover} />
      )}
    </>
  );
}

/**
 * The picture is contained, not cropped, so black fills what it leaves free; without it the video
 * would show at the sides.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
});
