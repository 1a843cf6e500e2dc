import { useRef, type ReactNode } from 'react';
import { Animated, Dimensions, PanResponder, StyleSheet } from 'react-native';
import { isRTL } from '@/platform/direction';

interface Props {
  width: number;
  height: number;
  /** The system shows only the top of the screen. */
  isInCorner?: boolean;
  children: ReactNode;
}

const margin = { side: 12, top: 50, bottom: 80 };

/** The nearest place, counted from the first one, where all of the window can be reached. */
function inside(place: { x: number; y: number }, { width, height }: Props) {
  const screen = Dimensions.get('window');
  const across = Math.max(screen.width - width - 2 * margin.side, 0);
  const up = Math.max(screen.height - height - margin.top - margin.bottom, 0);
  const [left, right] = isRTL ? [0, across] : [-across, 0];
  return {
    x: Math.min(Math.max(place.x, left), right),
    y: Math.min(Math.max(place.y, -up), 0),
  };
}

/** A small window above the screens that a finger moves where it is out of the way. */
export function FloatingWindow(props: Props) {
  const { width, height, isInCorner, children } = props;
  const place = useRef(new Animated.ValueXY()).current;
  const rest = useRef({ x: 0, y: 0 });
  const settle = (dx: number, dy: number) => {
    rest.current = inside({ x: rest.current.x + dx, y: rest.current.y + dy }, props);
    Animated.spring(place, { toValue: rest.current, useNativeDriver: false }).start();
  };
  const drag = useRef(
    PanResponder.create({
      // A short touch belongs to what the window holds.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 6,
      onPanResponderMove: (_, { dx, dy }) =>
        place.setValue({ x: rest.current.x + dx, y: rest.current.y + dy }),
      onPanResponderRelease: (_, { dx, dy }) => settle(dx, dy),
      onPanResponderTerminate: (_, { dx, dy }) => settle(dx, dy),
    }),
  ).current;
  return (
    <Animated.View
      {...drag.panHandlers}
      style={[
        styles.window,
        { width, height },
        isInCorner ? styles.corner : { transform: place.getTranslateTransform() },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: {
    backgroundColor: 'black',
    borderRadius: 6,
    bottom: margin.bottom,
    end: margin.side,
    overflow: 'hidden',
    position: 'absolute',
  },
  corner: { bottom: undefined, end: undefined, left: 0, top: 0 },
});
