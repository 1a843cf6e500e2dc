import { StyleSheet } from 'react-native';
import { actuatedNormalize, designWidth, fontFamily, StyleVariables, Text, Touchable } from '../ui';

interface Props {
  label: string;
  onPress: () => void;
  look?: 'main' | 'outlined' | 'plain';
}

export function DialogButton({ label, onPress, look = 'main' }: Props) {
  return (
    <Touchable style={[styles.button, looks[look]]} onPress={onPress}>
      <Text style={[styles.label, look !== 'main' && styles.dark]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: StyleVariables.button15,
    paddingHorizontal: 12,
    paddingVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: designWidth / 35,
  },
  label: {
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
