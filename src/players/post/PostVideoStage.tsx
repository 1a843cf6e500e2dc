/*
 * Draws a post's video with its picture, play button, seek bar and full-screen button. It holds no
 * playing state of its own: it reads everything from the player it is given and sends presses,
 * seeks and the video's events back to it. The layers lie in a fixed order, with the video lowest,
 * then the picture, a pressable area that shows or hides the controls, and the veil with the
 * buttons on top.
 */
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { fontFamily, sized, Text } from '@/core/ui';
import { Video } from '@/platform/video';
import { SeekBar } from '../video/SeekBar';
import { videoDuration } from '../video/timeText';
import { VideoButton } from '../video/VideoControls';
import type { PostVideo } from './usePostVideo';

interface Props {
  player: PostVideo;
  /** Nothing until the video is wanted. */
  source?: { uri: string; isStream: boolean };
  /**
   * Covers the video just while the position is 0 outside the full screen.
   */
  poster?: string | null;
  isFullscreen?: boolean;
  /**
   * Opens the full screen from a post and leaves it from the full screen; the button changes its
   * label and icon to match.
   */
  onFullscreen: () => void;
  onError: () => void;
}

/**
 * Seconds that one step on the seek bar moves.
 */
const step = 10;

/** The video with its controls over it. */
export function PostVideoStage(props: Props) {
  const { player, source, poster, isFullscreen = false, onFullscreen, onError } = props;
  // While the user slides, the video is held paused although playing stays true, so it goes on by
  // itself afterwards. The seek bar gives a fraction: 0.5 of 90 seconds seeks to 45.
  const { playing, position, duration, hasControls } = player;
  const { video, back, fullScreen } = useLanguage();
  const window = useWindowDimensions();
  // Upright, a filled screen would show a strip of the video.
  const fit = isFullscreen && window.height > window.width ? 'contain' : 'cover';
  // At the start the play button must be there even when the controls are hidden. The full screen
  // is left out, as it opens to play at once.
  const isAtStart = !isFullscreen && position === 0;
  // With the veil up, the area behind leaves the tab order and the accessibility tree, since it
  // bears the same label as the play button.
  const hasVeil = isAtStart || hasControls;
  return (
    <View style={styles.stage}>
      {source && (
        <Video
          ref={player.video}
          source={{ ...source, title: '' }}
          paused={!playing || player.isSliding}
          rate={1}
          fit={fit}
          onLoad={player.onLoad}
          onProgress={player.onProgress}
          onWaiting={() => undefined}
          onPausedOutside={player.onPausedOutside}
          onEnd={player.onEnd}
          onError={onError}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isAtStart && poster && (
        <Image source={{ uri: poster }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      )}
      <Pressable
        role="button"
        accessibilityLabel={video}
        // The controls are reached by themselves while they are there.
        accessible={!hasVeil}
        tabIndex={hasVeil ? -1 : 0}
        onPress={player.toggleControls}
        style={StyleSheet.absoluteFill}
      />
      {hasVeil && (
        <View style={styles.veil}>
          <View style={styles.top}>
            {hasControls && (
              <VideoButton
                label={isFullscreen ? back : fullScreen}
                icon={
                  isFullscreen
                    ? require('@assets/images/videoFullscreenExit.png')
                    : require('@assets/images/videoFullscreen.png')
                }
                size={24}
                onPress={onFullscreen}
              />
            )}
          </View>
          <VideoButton
            label={video}
            isOn={playing}
            icon={
              playing
                ? require('@assets/images/videoStop.png')
                : require('@assets/images/videoPlay.png')
            }
            size={70}
            onPress={player.toggle}
          />
          <View style={styles.bottom}>
            {hasControls && (
              <>
                <Text style={styles.time}>{videoDuration(position, duration)}</Text>
                <SeekBar
                  position={position}
                  duration={duration}
                  onSlide={player.slide}
                  onSeek={(fraction) => player.seek(fraction * duration)}
                  onStep={(direction) => {
                    // Kept within the video: from 5 seconds a step back gives -5 and becomes 0,
                    // and from 85 of 90 a step forward gives 95 and becomes 90.
                    const next = position + (direction === 'forward' ? step : -step);
                    player.seek(Math.min(Math.max(next, 0), duration));
                  }}
                />
                <Text style={styles.time}>{videoDuration(duration, duration)}</Text>
              </>
            )}
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The veil lets touches between its buttons through to the area behind, which toggles the
 * controls. The top and bottom rows keep their heights when empty, so the play button doesn't jump
 * when the controls come and go.
 */
const styles = StyleSheet.create({
  stage: { backgroundColor: 'black', flex: 1, overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(0,0,0,0.4)',
    justifyContent: 'space-between',
    padding: 12,
    pointerEvents: 'box-none',
  },
  top: { alignSelf: 'flex-end', height: sized(24) },
  bottom: { alignItems: 'center', flexDirection: 'row', gap: 12, height: 36, width: '100%' },
  time: { color: 'white', fontFamily: fontFamily.regular, fontSize: sized(14) },
});
