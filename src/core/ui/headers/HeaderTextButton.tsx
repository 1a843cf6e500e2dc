import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { actuatedNormalize, fontFamily } from '../sizes';
import { Text } from '../Text';
import { useThemeColors } from '../theme';
import { Touchable } from '../Touchable';
import { headerEdge } from './edge';

interface Props {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

/** Finishes what the screen is for, from the end of its header. */
export function HeaderTextButton({ text, onPress, disabled, textStyle }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, disabled && styles.waits]}
    >
      <Text numberOfLines={1} style={[styles.text, { color }, textStyle]}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { marginEnd: headerEdge, paddingVertical: 10 },
  waits: { opacity: 0.4 },
  text: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(16) },
});
