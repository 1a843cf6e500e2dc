import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { fontFamily, useWindow } from '../sizes';
import { Text } from '../Text';
import { useThemeColors } from '../../theme';
import { Touchable } from '../Touchable';
import { headerEdge } from './edge';
import { sizeOfWords, wordsSize } from './titleRoom';

interface Props {
  text: string;
  onPress: () => void;
  disabled?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** It gets smaller where the words are long. */
  size?: number;
  /** Stands where the way back usually is. */
  atStart?: boolean;
}

/** Finishes what the screen is for, from the end of its header, or gives it up from the start. */
export function HeaderTextButton(props: Props) {
  const { text, onPress, disabled, textStyle, size = wordsSize, atStart } = props;
  const { width } = useWindow();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, atStart ? styles.start : styles.end, disabled && styles.waits]}
    >
      <Text
        numberOfLines={1}
        style={[styles.text, { color, fontSize: sizeOfWords(text, width, size) }, textStyle]}
      >
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { paddingVertical: 10 },
  start: { marginStart: headerEdge },
  end: { marginEnd: headerEdge },
  waits: { opacity: 0.4 },
  text: { fontFamily: fontFamily.semiBold },
});
