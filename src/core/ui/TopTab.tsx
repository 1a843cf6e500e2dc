import { StyleSheet } from 'react-native';
import { turkishToUpper } from '../language';
import { actuatedNormalize, fontFamily } from './sizes';
import { Text } from './Text';
import { useThemeColors } from '../theme';
import { Touchable } from './Touchable';

interface Props {
  name: string;
  isActive: boolean;
  onPress: () => void;
}

/** A label of a `TopTabBar`. */
export function TopTab({ name, isActive, onPress }: Props) {
  const { primaryTextColor } = useThemeColors();
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isActive}
      onPress={onPress}
      style={[styles.tab, isActive ? { borderBottomColor: primaryTextColor } : styles.inactive]}
    >
      <Text style={[styles.name, { color: primaryTextColor }]}>{turkishToUpper(name)}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tab: {
    borderBottomColor: 'transparent',
    borderBottomWidth: 2,
    paddingVertical: actuatedNormalize(12),
  },
  inactive: { opacity: 0.49 },
  name: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
});
