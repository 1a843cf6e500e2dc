import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

/** Where a view is at some part of its way, 0 to 1. */
export interface Frame {
  at: number;
  x: number;
  y: number;
  /** Degrees, in the plane and out of it. */
  turn: number;
  flip: number;
  opacity: number;
}
export interface FramesProps {
  frames: readonly Frame[];
  /** Milliseconds. */
  duration: number;
  style?: StyleProp<ViewStyle>;
}

/** A view that goes its way once, without keeping the app busy: hundreds can do so together. */
export function Frames({ frames, duration, style }: FramesProps) {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const way = Animated.timing(time, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    way.start();
    return () => way.stop();
  }, [time, duration]);

  const inputRange = frames.map(({ at }) => at);
  const along = (value: (frame: Frame) => number) =>
    time.interpolate({ inputRange, outputRange: frames.map(value) });
  const degrees = (value: (frame: Frame) => number) =>
    time.interpolate({ inputRange, outputRange: frames.map((frame) => `${value(frame)}deg`) });
  const transform = [
    { translateX: along(({ x }) => x) },
    { translateY: along(({ y }) => y) },
    { rotate: degrees(({ turn }) => turn) },
    { rotateX: degrees(({ flip }) => flip) },
  ];
  return <Animated.View style={[style, { opacity: along(({ opacity }) => opacity), transform }]} />;
}
