import { StyleSheet, View, type ColorValue } from 'react-native';
import { Colors } from '../theme/colors';

interface Props {
  isChosen: boolean;
  size?: number;
  /** While it isn't chosen. */
  color?: ColorValue;
}

/** The mark of an option in a form, of which one can be chosen. */
export function Ring({ isChosen, size = 20, color = Colors.optionTextColor }: Props) {
  const borderColor = isChosen ? Colors.unitTouchableTextColor : color;
  return (
    <View style={[styles.ring, { width: size, height: size, borderRadius: size / 2, borderColor }]}>
      {isChosen && (
        <View style={[styles.dot, { width: size / 2, height: size / 2, borderRadius: size / 4 }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  dot: { backgroundColor: Colors.unitTouchableTextColor },
});
