import { StyleSheet, View } from 'react-native';
import { designWidth, useWindow } from '@/core/ui';

const corners = ['0deg', '90deg', '180deg', '270deg'];

/** Four corners around the place for the code. */
export function ScanMarker() {
  const { column } = useWindow();
  const side = column * 0.54;
  return (
    <View style={[styles.square, { height: side, width: side }]}>
      {corners.map((rotate) => (
        <View key={rotate} style={[styles.turned, { transform: [{ rotate }] }]}>
          <View style={[styles.bar, { height: thickness, width: length }]} />
          <View style={[styles.bar, { height: length, width: thickness }]} />
        </View>
      ))}
    </View>
  );
}

const length = designWidth * 0.126;
const thickness = designWidth * 0.016;

const styles = StyleSheet.create({
  square: { pointerEvents: 'none' },
  turned: { ...StyleSheet.absoluteFill },
  bar: {
    backgroundColor: 'white',
    borderRadius: designWidth * 0.01,
    left: 0,
    position: 'absolute',
    top: 0,
  },
});
