/*
 * Draws the button of the unit cards in one of two minimum widths, with its text centred and cut
 * off after two lines. The two widths are worked out once, when the module loads, and serve both
 * the button and the limit on its text.
 */
import { StyleSheet } from 'react-native';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable } from '@/core/ui';

interface Props {
  text: string;
  onPress: () => void;
  /**
   * Without a size the button is big, since only 'small' is compared.
   */
  size?: 'small' | 'big';
  /**
   * Handed to the touchable, and also fades the button to 0.6.
   */
  disabled?: boolean;
  /** With 2 a long text wraps within a small button. */
  numberOfLines?: number;
}

const small = actuatedNormalize(108);
const big = actuatedNormalize(175);

export function UnitCardButton({ text, onPress, size, disabled, numberOfLines }: Props) {
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        size === 'small' ? styles.small : styles.big,
        disabled && styles.disabled,
      ]}
    >
      <Text
        numberOfLines={2}
        style={[styles.text, { maxWidth: numberOfLines === 2 ? small : big }]}
      >
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.detailButtonBg,
    borderRadius: 7,
    justifyContent: 'center',
    minHeight: 38,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  // Several stand in a row.
  small: { flexShrink: 1, minWidth: small },
  big: { minWidth: big },
  disabled: { opacity: 0.6 },
  text: {
    color: '#121212',
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(15),
    textAlign: 'center',
  },
});
