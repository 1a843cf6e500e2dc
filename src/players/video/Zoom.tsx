import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ResumableZoom, type ResumableZoomRefType } from 'react-native-zoom-toolkit';

interface Props {
  enabled: boolean;
  onTap: () => void;
  children: ReactNode;
}

/** Lets two fingers, or two taps, enlarge the picture. */
export function Zoom({ enabled, onTap, children }: Props) {
  const zoom = useRef<ResumableZoomRefType>(null);
  const [size, setSize] = useState({ width: 0, height: 0 });
  useEffect(() => {
    if (!enabled) zoom.current?.reset(false);
  }, [enabled]);
  return (
    <GestureHandlerRootView
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize({ width: layout.width, height: layout.height })
      }
    >
      <ResumableZoom
        ref={zoom}
        panEnabled={enabled}
        pinchEnabled={enabled}
        tapsEnabled={enabled}
        onTap={onTap}
        onDoubleTapEnd={onTap}
      >
        <Pressable
          accessible={false}
          focusable={false}
          // Where two touches enlarge, one has to wait until it is alone.
          onPress={enabled ? undefined : onTap}
          style={size}
        >
          {children}
        </Pressable>
      </ResumableZoom>
    </GestureHandlerRootView>
  );
}
