import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { fontFamily, sized, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  text: string;
  icon: ImageSourcePropType;
  isActive: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Opens a choice; filled when something has been chosen there. */
export function OptionButton({ text, icon, isActive, disabled = false, onPress }: Props) {
  const { sortAndFilterBlack, sortAndFilterActive } = useThemeColors();
  const [color, backgroundColor] = isActive
    ? [sortAndFilterActive, sortAndFilterBlack]
    : [sortAndFilterBlack, sortAndFilterActive];
  return (
    <Touchable
      accessibilityState={{ selected: isActive, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor, borderColor: sortAndFilterBlack },
        disabled && styles.disabled,
      ]}
    >
      <Image source={icon} resizeMode="contain" tintColor={color} style={styles.icon} />
      <Text numberOfLines={1} style={[styles.text, { color }]}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 10,
  },
  disabled: { opacity: 0.4 },
  icon: { height: sized(18), width: sized(18) },
  text: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: sized(15) },
});
