import { StyleSheet, View } from 'react-native';

/** Two crossed strokes. */
export function CloseIcon({ size, color }: { size: number; color: string }) {
  const stroke = { width: size, height: Math.max(1.5, size / 9), backgroundColor: color };
  return (
    <View style={[styles.box, { width: size, height: size }]}>
      <View style={[styles.stroke, stroke, { transform: [{ rotate: '45deg' }] }]} />
      <View style={[styles.stroke, stroke, { transform: [{ rotate: '-45deg' }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  stroke: { position: 'absolute', borderRadius: 2 },
});
