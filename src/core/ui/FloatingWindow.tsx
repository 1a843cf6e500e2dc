import { useRef, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet } from 'react-native';

interface Props {
  width: number;
  height: number;
  children: ReactNode;
}

/** A small window above the screens that a finger moves where it is out of the way. */
export function FloatingWindow({ width, height, children }: Props) {
  const place = useRef(new Animated.ValueXY()).current;
  const drag = useRef(
    PanResponder.create({
      // A short touch belongs to what the window holds.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 6,
      onPanResponderGrant: () => place.extractOffset(),
      onPanResponderMove: Animated.event([null, { dx: place.x, dy: place.y }], {
        useNativeDriver: false,
      }),
      onPanResponderRelease: () => place.flattenOffset(),
    }),
  ).current;
  return (
    <Animated.View
      {...drag.panHandlers}
      style={[styles.window, { width, height, transform: place.getTranslateTransform() }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { position: 'absolute', bottom: 80, end: 12, borderRadius: 6, overflow: 'hidden' },
});
