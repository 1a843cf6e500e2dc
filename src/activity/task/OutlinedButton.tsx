/*
 * A bordered button with an icon, a label or both. Its look follows from two questions, whether it
 * is the main one and whether it is muted, and a single color is shared by border, icon and text.
 */
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  label: string;
  icon?: ImageSourcePropType;
  /**
   * Hides the text, but the label is still read out by screen readers.
   */
  isIconOnly?: boolean;
  /** White and black in both themes, gray while it can't be pressed. */
  isMain?: boolean;
  /** Looks disabled but can be pressed. */
  isMuted?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export function OutlinedButton(props: Props) {
  const { label, icon, isIconOnly, isMain, disabled, onPress } = props;
  // Disabled implies muted, not the other way round: a button that is just muted still calls
  // `onPress`.
  const isMuted = disabled || props.isMuted;
  const { primaryTextColor, mildBackground } = useThemeColors();
  // Muted is asked first, so a disabled main button turns gray instead of staying black.
  const color = isMuted ? Colors.primaryGray : isMain ? 'black' : primaryTextColor;
  const backgroundColor = isMain ? (isMuted ? mildBackground : 'white') : undefined;
  return (
    <Touchable
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, isIconOnly && styles.square, { backgroundColor, borderColor: color }]}
    >
      {icon && <Image source={icon} tintColor={color} style={styles.icon} />}
      {!isIconOnly && <Text style={[styles.text, { color }]}>{label}</Text>}
    </Touchable>
  );
}

/**
 * In the square, 44 less two paddings of 12 and two borders of 1 leaves 18, just the width of the
 * icon.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 10,
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  square: { minHeight: 44, width: 44 },
  icon: { height: 18, width: 18 },
  text: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
