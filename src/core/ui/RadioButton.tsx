import { Image, StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { actuatedNormalize } from './sizes';

/** The mark before a row of which one can be chosen; the row has the role. */
export function RadioButton({ selected }: { selected: boolean }) {
  return (
    <View style={[styles.circle, selected && styles.selected]}>
      {selected && (
        <Image
          source={require('@assets/images/checkIcon.png')}
          resizeMode="contain"
          tintColor="white"
          style={styles.check}
        />
      )}
    </View>
  );
}

const size = actuatedNormalize(22);

const styles = StyleSheet.create({
  circle: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.primaryGray,
    borderRadius: size / 2,
    backgroundColor: 'transparent',
  },
  selected: { borderColor: Colors.buttonText, backgroundColor: Colors.buttonText },
  check: { width: size / 2, height: size / 2 },
});
