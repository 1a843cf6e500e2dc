import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  Modal,
  Platform,
  Pressable,
  StyleSheet,
  View,
  useWindowDimensions,
} from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { designWidth } from '../ui';
import { Covered, titleId } from './DialogTitle';
import type { Appearance, Frame } from './appearance';

const isWeb = Platform.OS === 'web';

/** Runs to each new target, from wherever it stands. */
function useTransition(target: number, onEnd?: () => void, first = 0): Animated.Value {
  const [value] = useState(() => new Animated.Value(first));
  useEffect(() => {
    const transition = Animated.timing(value, {
      toValue: target,
      duration: 250,
      useNativeDriver: !isWeb,
    });
    transition.start(({ finished }) => finished && onEnd?.());
    return () => transition.stop();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only a new target starts a transition
  }, [target]);
  return value;
}

export interface Layer {
  appearance: Appearance;
  content: ReactNode;
}

interface Props {
  shown: boolean;
  /** From the lowest to the one in front; never none. */
  layers: Layer[];
  onBackKey: () => void;
  onBackdropPress: () => void;
}

export function Overlay({ shown, layers, onBackKey, onBackdropPress }: Props) {
  const [open, setOpen] = useState(shown);
  if (shown && !open) setOpen(true);

  // In the browser the window of a dialog holds the focus: it goes at once, so that the next tap or
  // key reaches the page, and only the dimming fades.
  if (isWeb && open && !shown)
    return (
      <LeavingBackdrop from={layers[0]!.appearance.backdropOpacity} onEnd={() => setOpen(false)} />
    );
  return (
    <Modal
      visible={open}
      transparent
      aria-labelledby={titleId}
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      // In the browser the back key's own door brings Escape; here it would come a second time.
      onRequestClose={isWeb ? undefined : onBackKey}
    >
      <SafeAreaProvider initialMetrics={unknownMetrics}>
        {layers.map((layer, level) => (
          <LayerView
            key={level}
            {...layer}
            shown={shown}
            isCovered={level < layers.length - 1}
            onGone={() => setOpen(false)}
            onBackdropPress={onBackdropPress}
          />
        ))}
      </SafeAreaProvider>
    </Modal>
  );
}

interface LayerProps extends Layer {
  shown: boolean;
  isCovered: boolean;
  onGone: () => void;
  onBackdropPress: () => void;
}

function LayerView({ appearance, content, shown, isCovered, onGone, onBackdropPress }: LayerProps) {
  const entry = useTransition(shown ? 1 : 0, () => !shown && onGone());
  const backdrop = useTransition(shown ? appearance.backdropOpacity : 0);
  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents={isCovered ? 'none' : 'box-none'}
      aria-hidden={isCovered}
    >
      <Animated.View style={[styles.backdrop, { opacity: backdrop }]}>
        <Pressable
          style={styles.fill}
          onPress={onBackdropPress}
          focusable={false}
          aria-hidden
          testID={isCovered ? undefined : 'backdrop'}
        />
      </Animated.View>
      <KeyboardAvoidingView
        style={styles.fill}
        behavior="padding"
        enabled={appearance.avoidsKeyboard}
        pointerEvents="box-none"
      >
        <Covered.Provider value={isCovered}>
          <Framed frame={appearance.frame} entry={entry}>
            {content}
          </Framed>
        </Covered.Provider>
      </KeyboardAvoidingView>
    </View>
  );
}

function LeavingBackdrop({ from, onEnd }: { from: number; onEnd: () => void }) {
  const opacity = useTransition(0, onEnd, from);
  return <Animated.View style={[styles.backdrop, styles.leaving, { opacity }]} />;
}

interface FramedProps {
  frame: Frame;
  entry: Animated.Value;
  children: ReactNode;
}

function Framed({ frame, entry, children }: FramedProps) {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const fromBelow = entry.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[
        styles.fill,
        frames[frame],
        frame === 'standard' && {
          paddingTop: margin + insets.top,
          paddingBottom: margin + insets.bottom,
        },
        frame === 'sheet' ? { transform: [{ translateY: fromBelow }] } : { opacity: entry },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const unknownMetrics = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const margin = designWidth * 0.05;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  leaving: { zIndex: 1, pointerEvents: 'none' },
});

/** In a wide window a dialog stays as wide as on a phone. */
const column = { width: '100%', maxWidth: designWidth, alignSelf: 'center' } as const;
const frames = StyleSheet.create({
  standard: { ...column, justifyContent: 'center', paddingHorizontal: margin },
  sides: { ...column, justifyContent: 'center', paddingHorizontal: margin },
  full: {},
  sheet: { ...column, justifyContent: 'flex-end' },
});
