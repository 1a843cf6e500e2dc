import { useRef, useState, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { isRTL } from '@/platform/direction';

interface Props {
  width: number;
  height: number;
  /** The system shows only the top of the screen. */
  isInCorner?: boolean;
  children: ReactNode;
}

const margin = { side: 12, top: 50, bottom: 80 };

interface Size {
  width: number;
  height: number;
}

/** The nearest place, counted from the first one, where all of the window can be reached. */
function inside(place: { x: number; y: number }, { width, height }: Size, room: Size) {
  const across = Math.max(room.width - width - 2 * margin.side, 0);
  const up = Math.max(room.height - height - margin.top - margin.bottom, 0);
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
  const room = useRef<Size>({ width: 0, height: 0 });
  /** Where the user has left it; the keyboard may keep it from there for a while. */
  const left = useRef({ x: 0, y: 0 });
  const rest = useRef({ x: 0, y: 0 });
  const settle = () => {
    rest.current = inside(left.current, props, room.current);
    Animated.spring(place, { toValue: rest.current, useNativeDriver: false }).start();
  };
  /** A mouse that lets go of it would also click on what it holds. */
  const [isDragged, setDragged] = useState(false);
  const drop = (dx: number, dy: number) => {
    setDragged(false);
    left.current = { x: rest.current.x + dx, y: rest.current.y + dy };
    settle();
    left.current = rest.current;
  };
  const drag = useRef(
    PanResponder.create({
      // A short touch belongs to what the window holds.
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.hypot(dx, dy) > 6,
      onPanResponderGrant: () => setDragged(true),
      onPanResponderMove: (_, { dx, dy }) =>
        place.setValue({ x: rest.current.x + dx, y: rest.current.y + dy }),
      onPanResponderRelease: (_, { dx, dy }) => drop(dx, dy),
      onPanResponderTerminate: (_, { dx, dy }) => drop(dx, dy),
    }),
  ).current;
  return (
    <View
      style={styles.room}
      onLayout={({ nativeEvent }) => {
        room.current = nativeEvent.layout;
        settle();
      }}
    >
      <Animated.View
        {...drag.panHandlers}
        style={[
          styles.window,
          { width, height, pointerEvents: isDragged ? 'none' : 'auto' },
          isInCorner ? styles.corner : { transform: place.getTranslateTransform() },
        ]}
      >
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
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
