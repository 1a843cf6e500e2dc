import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useThemeColors } from '@/core/ui';

/** Lies over a list that is asked for anew. */
export function LoadingVeil() {
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.veil}>
      <ActivityIndicator size="large" color={primaryTextColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(0,0,0,0.05)',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
