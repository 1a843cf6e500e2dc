import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useThemeColors, windowHeight } from '@/core/ui';

/** Covers the screen while it waits. */
export function BusyOverlay() {
  const { backgroundColor, primaryTextColor } = useThemeColors();
  return (
    <View style={[styles.overlay, { backgroundColor }]}>
      <ActivityIndicator size={windowHeight / 10} color={primaryTextColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.6,
    zIndex: 2,
  },
});
