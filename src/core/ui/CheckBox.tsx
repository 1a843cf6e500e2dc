import { Image, StyleSheet, View } from 'react-native';
import { Colors, StyleVariables } from '.';

/** The mark before a row of which several can be chosen; the row has the role. */
export function CheckBox({ isTicked }: { isTicked: boolean }) {
  return (
    <View style={[styles.box, isTicked && styles.ticked]}>
      {isTicked && (
        <Image
          source={require('@assets/images/checkIcon.png')}
          tintColor="white"
          style={styles.check}
        />
      )}
    </View>
  );
}

const size = StyleVariables.optionImageSize * 1.3;

const styles = StyleSheet.create({
  box: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 6,
    borderColor: Colors.optionTextColor,
  },
  ticked: {
    borderColor: Colors.unitTouchableTextColor,
    backgroundColor: Colors.unitTouchableTextColor,
  },
  check: { width: size * 0.6, height: size * 0.6 },
});
