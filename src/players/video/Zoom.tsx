import { useRef, useState, type ReactNode } from 'react';
import {
  Platform,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type NativeTouchEvent,
} from 'react-native';
import { follow, toggled, whole } from './enlarging';

interface Props {
  /** Else the picture only feels touches. */
  enabled: boolean;
  onTap: () => void;
  picture: ReactNode;
  /** Lies above the picture and keeps its size. */
  children: ReactNode;
}

/** The second touch of a double one comes within this time. */
const doubleTime = 300;
/** A finger is never quite still. */
const slack = 8;

/** A browser clicks after the touch, and the click presses whatever the touch has brought up by then. */
const released = Platform.OS === 'web' ? 'onClick' : 'onResponderRelease';

/** Lets two fingers, or two quick touches, enlarge the picture. */
export function Zoom({ enabled, onTap, picture, children }: Props) {
  const [view, setView] = useState(whole);
  if (!enabled && view !== whole) setView(whole);
  const size = useRef({ width: 0, height: 0 });
  const start = useRef({ view: whole, fingers: [] as NativeTouchEvent[], isTap: false });
  const lastTap = useRef(0);

  const touchesOf = ({ nativeEvent }: GestureResponderEvent) =>
    nativeEvent.touches.length ? [...nativeEvent.touches] : [nativeEvent];
  const begin = (event: GestureResponderEvent, isTap: boolean) => {
    start.current = { view, fingers: touchesOf(event), isTap };
  };
  const move = (event: GestureResponderEvent) => {
    const { fingers, view: from } = start.current;
    const now = touchesOf(event);
    if (now.length !== fingers.length) return begin(event, false);
    const [finger] = fingers;
    const isStill =
      Math.hypot(now[0]!.pageX - finger!.pageX, now[0]!.pageY - finger!.pageY) < slack;
    if (isStill && start.current.isTap) return;
    start.current.isTap = false;
    if (enabled) setView(follow(from, fingers, now, size.current));
  };
  const end = () => {
    if (!start.current.isTap) return;
    // A click on what lies above the picture comes here too.
    start.current.isTap = false;
    if (Date.now() - lastTap.current < doubleTime && enabled) setView(toggled(view));
    lastTap.current = Date.now();
    onTap();
  };

  return (
    <View
      style={styles.area}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
      onStartShouldSetResponder={() => true}
      onResponderGrant={(event) => begin(event, true)}
      onResponderMove={move}
      {...{ [released]: end }}
    >
      <View
        style={[
          StyleSheet.absoluteFill,
          {
            transform: [{ translateX: view.x }, { translateY: view.y }, { scale: view.scale }],
          },
        ]}
      >
        {picture}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { backgroundColor: 'black', flex: 1, overflow: 'hidden' },
});
