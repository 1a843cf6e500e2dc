import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import {
  actuatedNormalize,
  fontFamily,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';

interface Props {
  label: string;
  icon: ImageSourcePropType;
  /** Something other than the usual is chosen. */
  isActive: boolean;
  onPress: () => void;
}

export function OptionButton({ label, icon, isActive, onPress }: Props) {
  const { sortAndFilterBlack: dark, sortAndFilterActive: light } = useThemeColors();
  const color = isActive ? light : dark;
  return (
    <Touchable
      onPress={onPress}
      style={[styles.button, { borderColor: dark, backgroundColor: isActive ? dark : light }]}
    >
      <Image source={icon} resizeMode="contain" tintColor={color} style={styles.icon} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Touchable>
  );
}

const icon = actuatedNormalize(16);

const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: actuatedNormalize(40),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 10,
  },
  icon: { width: icon, height: icon },
  label: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: StyleVariables.cardSmallText },
});
