/*
 * Draws a small label with an arrow, tells screen readers whether it is unfolded, and passes
 * presses on. It holds no state: the caller keeps isOpen and flips it in onPress.
 */
import { StyleSheet } from 'react-native';
import { actuatedNormalize, Text, Touchable, useThemeColors } from '@/core/ui';
import { FoldArrow } from '@/core/ui/FoldArrow';

interface Props {
  label: string;
  isOpen: boolean;
  onPress: () => void;
}

/** Folds and unfolds what stands below it. */
export function FoldingLabel({ label, isOpen, onPress }: Props) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable aria-expanded={isOpen} hitSlop={8} onPress={onPress} style={styles.label}>
      <Text style={[styles.text, { color }]}>{label}</Text>
      <FoldArrow isUnfolded={isOpen} size={14} />
    </Touchable>
  );
}

/**
 * With flex-start the label is as wide as its content, so a press elsewhere in the row doesn't
 * fold anything.
 */
const styles = StyleSheet.create({
  label: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: 6,
    opacity: 0.5,
  },
  text: { fontSize: actuatedNormalize(14) },
});
