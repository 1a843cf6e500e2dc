import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useThemeColors } from './theme';

/** A screen, or a part of one, that waits. */
export function Loading() {
  const { primaryTextColor } = useThemeColors();
  return (
    <View style={styles.screen}>
      <ActivityIndicator color={primaryTextColor} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
