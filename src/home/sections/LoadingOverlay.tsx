import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Lies above the placeholders while there is nothing else to see. */
export function LoadingOverlay() {
  return (
    <View style={styles.veil}>
      <ActivityIndicator color="white" size={30} />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#00000055',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
