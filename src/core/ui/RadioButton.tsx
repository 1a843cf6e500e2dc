import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '../theme/colors';
import { actuatedNormalize } from './sizes';

const size = actuatedNormalize(22);

/** The mark before a row of which one can be chosen; the row has the role. */
export function RadioButton({ selected }: { selected: boolean }) {
  return (
    <View style={[styles.mark, selected && styles.selected]}>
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

const styles = StyleSheet.create({
  mark: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: size / 2,
    borderColor: Colors.primaryGray,
    backgroundColor: 'transparent',
  },
  selected: { borderColor: Colors.buttonText, backgroundColor: Colors.buttonText },
  check: { width: size / 2, height: size / 2 },
});
