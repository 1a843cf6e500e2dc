/*
 * Draws a bordered, pressable chip with one line of text, in colours taken from the current theme
 * and the look it is given. The layout callback goes straight to the touchable, so a parent can
 * learn how wide the chip came out.
 */
import { StyleSheet, type ViewProps } from 'react-native';
import { actuatedNormalize, fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  title: string;
  onPress: () => void;
  onLayout?: ViewProps['onLayout'];
  /** Of the buttons among the chips. */
  look?: 'bold' | 'filled';
}

export function CategoryChip({ title, onPress, onLayout, look }: Props) {
  const { activeTabColor, backgroundColor, primaryTextColor } = useThemeColors();
  // Filled swaps the colours: what is otherwise only the border fills the chip, and the background
  // colour is used for the text. The text is bold with either look, since its style only asks
  // whether one is given.
  const isFilled = look === 'filled';
  const color = isFilled ? backgroundColor : primaryTextColor;
  const background = isFilled ? activeTabColor : backgroundColor;
  return (
    <Touchable
      onPress={onPress}
      onLayout={onLayout}
      style={[styles.chip, { backgroundColor: background, borderColor: activeTabColor }]}
    >
      <Text numberOfLines={1} style={[styles.title, look && styles.bold, { color }]}>
        {title.trim()}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    borderRadius: actuatedNormalize(10),
    borderWidth: 1,
    height: actuatedNormalize(34),
    justifyContent: 'center',
    maxWidth: actuatedNormalize(160),
    paddingHorizontal: actuatedNormalize(10),
  },
  title: { fontSize: sized(14) },
  bold: { fontFamily: fontFamily.bold },
});
