/*
 * Draws a bar whose thumb follows the finger while it is held and the playback position otherwise.
 * Touches become fractions of the duration: a drag tells them through `onSlide`, and letting go
 * hands the last one to `onSeek`. Keys and screen reader actions meet in `step` and carry a
 * direction instead of a fraction.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { useLanguage } from '@/core/language';
import { isRTL } from '@/core/ui';
import { videoDuration } from './timeText';

interface Props {
  position: number;
  duration: number;
  /** The user lets go at this part of the duration, 0 to 1. */
  onSeek: (fraction: number) => void;
  /** The thumb is being moved to this part; null when that is over. */
  onSlide?: (fraction: number | null) => void;
  /** By a key or by a screen reader. */
  onStep: (direction: 'forward' | 'back') => void;
}

/**
 * Left and right change places with the direction of reading, as the bar does; up and down mean
 * the same in both.
 */
const steps: Partial<Record<string, 'forward' | 'back'>> = {
  increment: 'forward',
  decrement: 'back',
  ArrowUp: 'forward',
  ArrowDown: 'back',
  ArrowRight: isRTL ? 'back' : 'forward',
  ArrowLeft: isRTL ? 'forward' : 'back',
};

/** Runs in the direction of reading. */
export function SeekBar({ position, duration, onSeek, onSlide, onStep }: Props) {
  const { duration: label } = useLanguage();
  // Width 1 keeps `fractionAt` from dividing by 0 before the first layout.
  const place = useRef({ x: 0, width: 1 });
  const [held, setHeld] = useState<number | null>(null);
  const hasMoved = useRef(false);

  // With the bar at 20 and 200 wide, a touch at 70 gives 0.25, or 0.75 from right to left. A
  // finger beyond either edge counts as on it.
  const fractionAt = ({ nativeEvent }: GestureResponderEvent) => {
    const { x, width } = place.current;
    const part = Math.min(Math.max((nativeEvent.pageX - x) / width, 0), 1);
    return isRTL ? 1 - part : part;
  };
  const hold = (event: GestureResponderEvent) => setHeld(fractionAt(event));
  const letGo = (event: GestureResponderEvent) => {
    setHeld(null);
    onSlide?.(null);
    // From right to left only a drag moves the video.
    if (!isRTL || hasMoved.current) onSeek(fractionAt(event));
  };
  const step = (name: string) => {
    // Keys outside the table, such as Tab, find no direction and do nothing.
    const direction = steps[name];
    if (direction) onStep(direction);
  };
  /** React Native knows no keys; the browser hands them on. */
  const keys = { onKeyDown: ({ key }: { key: string }) => step(key) };

  // `??` lets a thumb held at 0 count as held. An unknown duration gives 0 instead of NaN, and 30
  // of 120 s gives 25%.
  const fraction = held ?? (duration > 0 ? Math.min(position / duration, 1) : 0);
  const percent = `${fraction * 100}%` as const;
  return (
    <View
      accessible
      focusable
      role="slider"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={Math.round(duration)}
      aria-valuenow={Math.round(position)}
      aria-valuetext={videoDuration(position, duration)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName)}
      onLayout={({ nativeEvent }) => {
        place.current.width = nativeEvent.layout.width;
      }}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        // Otherwise a tap after an earlier drag would pass for a drag in `letGo`.
        hasMoved.current = false;
        const { pageX, locationX } = event.nativeEvent;
        // A touch at 70 on the page and 50 within the bar puts the edge at 20. It is taken anew
        // with each touch, since the bar may have moved on the page.
        place.current.x = pageX - locationX;
        hold(event);
      }}
      onResponderMove={(event) => {
        hasMoved.current = true;
        hold(event);
        onSlide?.(fractionAt(event));
      }}
      onResponderRelease={letGo}
      onResponderTerminate={() => {
        // A touch that is taken away seeks nowhere: the thumb returns to the position.
        setHeld(null);
        onSlide?.(null);
      }}
      style={styles.bar}
      {...keys}
    >
      <View style={styles.track}>
        <View style={[styles.played, { width: percent }]} />
      </View>
      <View style={[styles.thumb, { start: percent }]} />
    </View>
  );
}

/**
 * Half of it is also the negative margin that puts the thumb's centre, not its edge, at the
 * percentage.
 */
const thumb = 14;

const styles = StyleSheet.create({
  bar: { flex: 1, height: 36, justifyContent: 'center', touchAction: 'none' } as object,
  track: {
    backgroundColor: '#D3D3D3',
    borderRadius: 2,
    height: 4,
    overflow: 'hidden',
    // A touch is measured from the edge of the whole bar.
    pointerEvents: 'none',
  },
  played: { backgroundColor: '#FF0000', height: '100%' },
  thumb: {
    backgroundColor: '#FFF',
    borderRadius: thumb / 2,
    height: thumb,
    marginStart: -thumb / 2,
    pointerEvents: 'none',
    position: 'absolute',
    width: thumb,
  },
});
