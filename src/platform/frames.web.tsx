import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FramesProps } from './frames';

export type { Frame, FramesProps } from './frames';

export function Frames({ frames, duration, style }: FramesProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    const steps = frames.map(({ at, x, y, turn, flip, opacity }) => ({
      offset: at,
      opacity,
      transform: `translate(${x}px, ${y}px) rotate(${turn}deg) rotateX(${flip}deg)`,
    }));
    const way = element?.animate?.(steps, { duration, fill: 'forwards' });
    return () => way?.cancel();
  }, [frames, duration]);
  return <View ref={view} style={style} />;
}
