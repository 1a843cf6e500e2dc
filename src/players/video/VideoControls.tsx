/*
 * Draws the buttons, times and seek bar over a video, and the lone button that leaves full screen.
 * It keeps no state: what it shows comes in as props, and each press goes back out through a
 * callback, so the parent decides what happens and when the layer is there at all. An ended video
 * gets a replay button in place of everything else.
 */
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLanguage } from '@/core/language';
import { fontFamily, isRTL, Text, sized } from '@/core/ui';
import { IconButton } from '@/core/ui/IconButton';
import { SeekBar } from './SeekBar';
import { videoDuration } from './timeText';

/**
 * Kept apart from the JSX since right-to-left layouts swap the two: there the row runs the other
 * way, and the button for going back takes the forward picture.
 */
const back = require('@assets/images/videoTenBack.png') as ImageSourcePropType;
const forward = require('@assets/images/videoTenForward.png') as ImageSourcePropType;
const leaveFullscreen = require('@assets/images/videoFullscreenExit.png') as ImageSourcePropType;

interface Props {
  position: number;
  duration: number;
  paused: boolean;
  hasEnded: boolean;
  isFullscreen: boolean;
  /** Somebody goes through them by keys. */
  onFocus: () => void;
  /** Where there is anything to set. */
  onSettings?: () => void;
  onPlay: () => void;
  onReplay: () => void;
  onSkip: (direction: 'forward' | 'back') => void;
  /**
   * Gets a share of the duration, not seconds: 0.25 in a video of 200 seconds means second 50. The
   * parent does the multiplying.
   */
  onSeek: (fraction: number) => void;
  /** None where there is nothing but the video. */
  onFullScreen?: (isFullscreen: boolean) => void;
}

export function VideoControls(props: Props) {
  const { position, duration, paused, hasEnded, isFullscreen, onSkip } = props;
  const texts = useLanguage();
  const insets = useSafeAreaInsets();
  // Outside full screen this is false, which a style list ignores, so the plain paddings of the
  // layer hold. In full screen the single sides win over its paddingHorizontal and keep the
  // buttons clear of notches and system bars.
  const edges = isFullscreen && {
    paddingBottom: insets.bottom + 12,
    paddingLeft: insets.left + 16,
    paddingRight: insets.right + 16,
    paddingTop: insets.top + 12,
  };
  // Comes after the hooks, which have to run in the same order at each render.
  if (hasEnded)
    return (
      <View style={[styles.layer, styles.ended]}>
        <VideoButton
          label={texts.startOver}
          icon={require('@assets/images/videoReplay.png')}
          size={70}
          onPress={props.onReplay}
        />
      </View>
    );
  // Focus that lands on a button inside bubbles up to this View, so the buttons needn't pass it on
  // themselves. The top row is drawn even without a settings button: its fixed height keeps the
  // middle row in place.
  return (
    <View onFocus={props.onFocus} style={[styles.layer, edges]}>
      <View style={[styles.row, styles.top]}>
        {props.onSettings && (
          <VideoButton
            label={texts.settings}
            icon={require('@assets/images/videoSetting.png')}
            size={24}
            onPress={props.onSettings}
          />
        )}
      </View>
      <View style={[styles.row, styles.middle]}>
        <VideoButton
          label={`${texts.back}: 10 ${texts.second}`}
          icon={isRTL ? forward : back}
          size={33}
          onPress={() => onSkip('back')}
        />
        <VideoButton
          label={texts.video}
          isOn={!paused}
          icon={
            paused
              ? require('@assets/images/videoPlay.png')
              : require('@assets/images/videoStop.png')
          }
          size={70}
          onPress={props.onPlay}
        />
        <VideoButton
          label={`${texts.forward}: 10 ${texts.second}`}
          icon={isRTL ? back : forward}
          size={33}
          onPress={() => onSkip('forward')}
        />
      </View>
      <View style={[styles.row, styles.bottom]}>
        <Text style={styles.time}>{videoDuration(position, duration)}</Text>
        <SeekBar position={position} duration={duration} onSeek={props.onSeek} onStep={onSkip} />
        <Text style={styles.time}>{videoDuration(duration, duration)}</Text>
        {props.onFullScreen && (
          <VideoButton
            label={isFullscreen ? texts.back : texts.fullScreen}
            icon={isFullscreen ? leaveFullscreen : require('@assets/images/videoFullscreen.png')}
            size={24}
            onPress={() => props.onFullScreen?.(!isFullscreen)}
          />
        )}
      </View>
    </View>
  );
}

/** Stands where the controls have it, while they can't be brought up. */
export function LeaveFullscreenButton({ onPress }: { onPress: () => void }) {
  // This is the translated word and hides the picture of the same name above.
  const { back } = useLanguage();
  const insets = useSafeAreaInsets();
  // The style's end is the left side in right-to-left layouts, so the inset has to come from that
  // side too. With a right inset of 44 the button stands 50 from the right edge otherwise.
  const end = isRTL ? insets.left : insets.right;
  return (
    <View style={[styles.leave, { bottom: insets.bottom + 8, end: end + 6 }]}>
      <VideoButton label={back} icon={leaveFullscreen} size={24} onPress={onPress} />
    </View>
  );
}

interface VideoButtonProps {
  label: string;
  icon: ImageSourcePropType;
  /**
   * Before scaling; the button passes it through sized.
   */
  size: number;
  /** For a button that turns something on and off. */
  isOn?: boolean;
  onPress: () => void;
}

/**
 * Leaving isOn out makes a plain button, while false still makes a switch, one that is off. So the
 * play button is read out as a switch in both of its states.
 */
export function VideoButton({ size, isOn, ...button }: VideoButtonProps) {
  return (
    <IconButton
      role={isOn === undefined ? 'button' : 'switch'}
      aria-checked={isOn}
      size={sized(size)}
      color="white"
      hitSlop={10}
      {...button}
    />
  );
}

/**
 * The layer spreads its rows with space-between: settings at the top, playing in the middle, time
 * and seek bar at the bottom.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    backgroundColor: 'rgba(0,0,0,0.4)',
    justifyContent: 'space-between',
    paddingBottom: 4,
    paddingHorizontal: 12,
    paddingTop: 12,
  },
  ended: { alignItems: 'center', justifyContent: 'center' },
  // The course's picture behind it may be white.
  leave: {
    backgroundColor: 'rgba(0,0,0,0.6)',
    borderRadius: 12,
    padding: 10,
    position: 'absolute',
  },
  row: { alignItems: 'center', flexDirection: 'row', width: '100%' },
  top: { height: sized(24), justifyContent: 'flex-end' },
  middle: { gap: sized(36), justifyContent: 'center' },
  bottom: { gap: 12 },
  time: {
    color: 'white',
    fontFamily: fontFamily.regular,
    fontSize: sized(14),
    fontVariant: ['tabular-nums'],
  },
});
