import { StyleSheet } from 'react-native';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  label: string;
  /** Whom or what it is about, for those who don't see its row. */
  of: string;
  /** The lesser of two. */
  plain?: boolean;
  onPress: () => void;
}

/** A button at the end of a row. */
export function SmallButton({ label, of, plain, onPress }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable
      accessibilityLabel={`${label}: ${of}`}
      onPress={onPress}
      style={[styles.button, !plain && styles.filled]}
    >
      <Text style={[styles.label, { color: plain ? primaryTextColor : 'white' }]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: 8,
    justifyContent: 'center',
    minHeight: actuatedNormalize(32),
    minWidth: actuatedNormalize(62),
    paddingHorizontal: 10,
  },
  filled: { backgroundColor: Colors.unitTouchableTextColor },
  label: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
});
