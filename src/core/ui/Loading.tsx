import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useThemeColors } from './theme';

/** A whole screen that waits. */
export function Loading() {
  const colors = useThemeColors();
  return (
    <View style={[styles.screen, { backgroundColor: colors.backgroundColor }]}>
      <ActivityIndicator color={colors.primaryTextColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
