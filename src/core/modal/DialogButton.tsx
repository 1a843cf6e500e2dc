import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { actuatedNormalize, designWidth, fontFamily, StyleVariables, Text, Touchable } from '../ui';

interface Props {
  label: string;
  onPress: () => void;
  look?: 'main' | 'outlined' | 'plain';
  disabled?: boolean;
  /** Stands after the label. */
  icon?: ReactNode;
}

export function DialogButton({ label, onPress, look = 'main', disabled, icon }: Props) {
  return (
    <Touchable
      disabled={disabled}
      style={[styles.button, looks[look], disabled && styles.disabled]}
      onPress={onPress}
    >
      <Text style={[styles.label, look !== 'main' && styles.dark]}>{label}</Text>
      {icon}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: StyleVariables.button15,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: designWidth / 35,
  },
  disabled: { opacity: 0.6 },
  label: {
    flexShrink: 1,
    color: 'white',
    textAlign: 'center',
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.buttonText,
  },
  dark: { color: 'black', fontSize: actuatedNormalize(18) },
});

const looks = StyleSheet.create({
  main: { backgroundColor: 'black' },
  outlined: { borderWidth: 1, borderColor: 'black' },
  plain: { backgroundColor: 'white' },
});
