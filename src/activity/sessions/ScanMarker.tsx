import { StyleSheet, View } from 'react-native';
import { windowWidth } from '@/core/ui';

const corners = ['0deg', '90deg', '180deg', '270deg'];

/** Four corners around the place for the code. */
export const ScanMarker = () => (
  <View style={styles.square}>
    {corners.map((rotate) => (
      <View key={rotate} style={[styles.turned, { transform: [{ rotate }] }]}>
        <View style={[styles.bar, { height: thickness, width: length }]} />
        <View style={[styles.bar, { height: length, width: thickness }]} />
      </View>
    ))}
  </View>
);

const length = windowWidth * 0.126;
const thickness = windowWidth * 0.016;

const styles = StyleSheet.create({
  square: { height: windowWidth * 0.54, pointerEvents: 'none', width: windowWidth * 0.54 },
  turned: { ...StyleSheet.absoluteFill },
  bar: {
    backgroundColor: 'white',
    borderRadius: windowWidth * 0.01,
    left: 0,
    position: 'absolute',
    top: 0,
  },
});
