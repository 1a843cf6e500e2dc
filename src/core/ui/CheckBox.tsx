import { Image, StyleSheet, View } from 'react-native';
import { Colors, StyleVariables } from '.';

interface Props {
  isTicked: boolean;
  /** Instead of the colours of a list's rows. */
  color?: string;
}

/** The mark of what can be ticked; what is pressed has the role. */
export function CheckBox({ isTicked, color }: Props) {
  return (
    <View
      style={[
        styles.box,
        isTicked && styles.ticked,
        color ? { borderColor: color } : null,
        color && isTicked ? { backgroundColor: color } : null,
      ]}
    >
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
