import { Image, StyleSheet } from 'react-native';
import { actuatedNormalize, Text, Touchable, useThemeColors } from '@/core/ui';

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
      <Image
        source={require('@assets/images/chevronIcon.png')}
        resizeMode="contain"
        tintColor={color}
        style={[styles.arrow, isOpen ? styles.up : styles.down]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  label: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: 6,
    opacity: 0.5,
  },
  text: { fontSize: actuatedNormalize(14) },
  arrow: { height: 14, width: 14 },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] },
});
