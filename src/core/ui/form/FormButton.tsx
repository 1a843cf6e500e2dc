import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Colors, fontFamily, StyleVariables, Text, Touchable, useThemeColors } from '..';

interface Props {
  label: string;
  disabled?: boolean;
  /** Stands on a page of the app, in the colours of its theme, not on a white card. */
  onPage?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

export function FormButton({ label, disabled = false, onPage = false, style, onPress }: Props) {
  const { applyButtonBg: backgroundColor, secondaryTextColor: color } = useThemeColors();
  const isThemed = onPage && !disabled;
  return (
    <Touchable
      style={[styles.button, disabled && styles.disabled, isThemed && { backgroundColor }, style]}
      disabled={disabled}
      accessibilityState={{ disabled }}
      onPress={onPress}
    >
      <Text style={[styles.label, disabled && styles.dark, isThemed && { color }]}>{label}</Text>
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
