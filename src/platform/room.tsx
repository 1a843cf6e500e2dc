import type { ReactNode } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { useKeyboardHeight } from './keyboard';

interface Props {
  children: ReactNode;
}

function AboveButtons({ children }: Props) {
  const { bottom: paddingBottom } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  // Only what fills the screen lies on its side: videos, and pages of courses.
  const isOnSide = width > height;
  return (
    <View style={[styles.room, { paddingBottom }, isOnSide && styles.dark]}>
      {/* What is laid over all of a view would lie over its padding too. */}
      <View style={styles.room}>{children}</View>
    </View>
  );
}

/**
 * Android draws apps beneath its own buttons: what is in here ends above them, and has no inset at
 * the bottom any more. An iPhone has only a thin line there, which may lie over the app.
 */
export function SystemRoom({ children }: Props) {
  if (Platform.OS !== 'android') return children;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <AboveButtons>{children}</AboveButtons>
    </SafeAreaProvider>
  );
}

/** What is in here ends above the keyboard. */
export function KeyboardRoom({ children }: Props) {
  return <View style={[styles.room, { paddingBottom: useKeyboardHeight() }]}>{children}</View>;
}

const styles = StyleSheet.create({ room: { flex: 1 }, dark: { backgroundColor: 'black' } });
