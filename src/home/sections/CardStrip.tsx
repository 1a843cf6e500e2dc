/*
 * Lays cards in a horizontal scroll view and keeps it in step with the `position` from outside.
 * Control runs both ways: a new `position` scrolls the strip, and a strip that has come to rest on
 * another card reports it through `onFocus`. Both paths write `focused`, so a position that comes
 * back from the parent after a report causes no second scroll.
 */
import { useEffect, useRef } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { onKeyFocus, snapping, useMouseDrag } from '@/platform/strips';
import { edge, gap, useFurthest, useStrip, type StripProps } from './strip';

/** A strip has come to rest when it hasn't moved for so long. */
const restAfter = 120;

/** A row of cards that is swiped from one to the next. */
export function CardStrip({ count, renderPosition, height, position = 0, onFocus }: StripProps) {
  const { positionWidth, step, inView } = useStrip();
  // With -1 and three positions in view, the first drawing holds positions 0 to 2; the first
  // scroll event raises this to 0 and adds position 3.
  const [furthest, comeNear] = useFurthest(-1);
  const strip = useRef<ScrollView>(null);
  const focused = useRef(position);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useMouseDrag(strip, step);

  const laidOut = useRef(step);
  useEffect(() => {
    if (focused.current === position && laidOut.current === step) return;
    // Another width of the window keeps the card that was in view.
    const isMoved = focused.current !== position && laidOut.current === step;
    // For example, at card 2 a step that grows from 100 to 120 moves the offset from 200 to 240 at
    // once, without animation.
    if (isMoved) focused.current = position;
    laidOut.current = step;
    strip.current?.scrollTo({ x: focused.current * step, animated: isMoved });
  }, [position, step]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const first = Math.round(contentOffset.x / step);
    comeNear(first);
    // Each scroll event puts the timer off again, so only the last event of a movement gets to
    // report.
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      // In a wide window the last ones never come to the start.
      const isEnd = contentOffset.x + layoutMeasurement.width >= contentSize.width - 1;
      const now = isEnd ? count - 1 : first;
      if (now === focused.current) return;
      focused.current = now;
      onFocus?.(now);
    }, restAfter);
  };

  // Every position has its full width even while its card isn't drawn, so offsets and the end of
  // the content are right from the start.
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      snapToInterval={step}
      scrollEventThrottle={64}
      onScroll={follow}
      style={[styles.strip, { height }]}
      contentContainerStyle={styles.row}
    >
      {Array.from({ length: count }, (_, index) => (
        <View
          key={index}
          {...onKeyFocus(() => strip.current?.scrollTo({ x: index * step, animated: true }))}
          style={[styles.position, { width: positionWidth }]}
        >
          {index <= furthest + inView && renderPosition(index)}
        </View>
      ))}
    </ScrollView>
  );
}

const { strip: restingStrip, position: restingPosition } = snapping(edge);

const styles = StyleSheet.create({
  strip: { flexGrow: 0, ...restingStrip },
  row: { gap, paddingHorizontal: edge },
  position: restingPosition,
});
