import { StyleSheet } from 'react-native';
import { Colors, fontFamily, StyleVariables, Text, Touchable } from '@/core/ui';

interface Props {
  label: string;
  disabled: boolean;
  onPress: () => void;
}

export function SendButton({ label, disabled, onPress }: Props) {
  return (
    <Touchable
      style={[styles.button, disabled && styles.disabled]}
      disabled={disabled}
      accessibilityState={{ disabled }}
      onPress={onPress}
    >
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: StyleVariables.button15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'black',
  },
  disabled: { backgroundColor: Colors.thirdColor },
  label: { color: 'white', fontFamily: fontFamily.bold, fontSize: StyleVariables.buttonText },
});
