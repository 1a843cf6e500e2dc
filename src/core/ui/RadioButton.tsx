import { Image, StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { actuatedNormalize } from './sizes';

const size = actuatedNormalize(22);

/** The mark before a row of which one can be chosen; the row has the role. */
export const RadioButton = ({ selected }: { selected: boolean }) => (
  <Mark selected={selected} corners={size / 2} />
);

/** The same before a row of which several can be chosen. */
export const CheckButton = ({ selected }: { selected: boolean }) => (
  <Mark selected={selected} corners={2} />
);

function Mark({ selected, corners }: { selected: boolean; corners: number }) {
  return (
    <View style={[styles.mark, { borderRadius: corners }, selected && styles.selected]}>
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
    borderColor: Colors.primaryGray,
    backgroundColor: 'transparent',
  },
  selected: { borderColor: Colors.buttonText, backgroundColor: Colors.buttonText },
  check: { width: size / 2, height: size / 2 },
});
