import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Colors, fontFamily, StyleVariables, Text, Touchable } from '..';

interface Props {
  label: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

export function FormButton({ label, disabled = false, style, onPress }: Props) {
  return (
    <Touchable
      style={[styles.button, disabled && styles.disabled, style]}
      disabled={disabled}
      accessibilityState={{ disabled }}
      onPress={onPress}
    >
      <Text style={[styles.label, disabled && styles.dark]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: StyleVariables.button15,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 10,
    backgroundColor: Colors.loginButtonColor,
  },
  disabled: { backgroundColor: Colors.loginDisabledButtonColor },
  label: {
    color: 'white',
    textAlign: 'center',
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.buttonText,
  },
  dark: { color: 'black' },
});
