import { useEffect, useRef, useState, type ReactElement } from 'react';
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native';
import { followDrags } from './browserDrag';

/** How far the finger pulls before letting go refreshes. */
const enough = 90;
const furthest = 130;

/** The phones' control for the browser, which has none: around the list that it is given to. */
export function RefreshControl({
  refreshing,
  onRefresh,
  tintColor,
  progressBackgroundColor,
  enabled = true,
  style,
  children,
}: RefreshControlProps & { children?: ReactElement }) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const refresh = useRef(onRefresh);
  useEffect(() => {
    refresh.current = onRefresh;
  });

  useEffect(() => {
    const node = frame.current as unknown as HTMLElement | null;
    const list = node?.firstElementChild as HTMLElement | null | undefined;
    if (!node || !list || !enabled) return;
    // Otherwise some browsers load the whole page again.
    list.style.overscrollBehaviorY = 'contain';
    return followDrags(node, {
      axis: 'y',
      byFinger: true,
      begin: (distance) => distance > 0 && list.scrollTop <= 0,
      move: (distance) => setPulled(Math.min(Math.max(distance, 0), furthest)),
      end(distance) {
        setPulled(0);
        if (distance >= enough) refresh.current?.();
      },
    });
  }, [enabled]);

  const shown = refreshing ? enough : pulled;
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      {shown > 0 && (
        <View
          style={[
            styles.indicator,
            { opacity: Math.min(shown / enough, 1), transform: [{ translateY: shown / 2 }] },
          ]}
        >
          <View style={[styles.disc, { backgroundColor: progressBackgroundColor }]}>
            <ActivityIndicator
              color={tintColor ?? undefined}
              animating={shown >= enough}
              hidesWhenStopped={false}
            />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  indicator: {
    alignItems: 'center',
    end: 0,
    pointerEvents: 'none',
    position: 'absolute',
    start: 0,
    top: -20,
  },
  disc: { borderRadius: 20, boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)', padding: 10 },
});
