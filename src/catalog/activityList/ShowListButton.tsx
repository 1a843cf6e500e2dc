import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, StyleVariables, Text, Touchable, useThemeColors } from '@/core/ui';

interface Props {
  /** How many the list will have. */
  count?: number;
  disabled: boolean;
  onPress: () => void;
}

/** Leads back to the list, once something is chosen. */
export function ShowListButton({ count, disabled, onPress }: Props) {
  const { showList } = useLanguage();
  const { applyButtonBg, sortAndFilterActive } = useThemeColors();
  return (
    <Touchable
      disabled={disabled}
      accessibilityState={{ disabled }}
      onPress={onPress}
      style={[styles.button, { backgroundColor: disabled ? Colors.buttonInactive : applyButtonBg }]}
    >
      <Text style={[styles.label, { color: disabled ? Colors.primaryGray : sortAndFilterActive }]}>
        {count === undefined ? showList : `${showList} (${count})`}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: StyleVariables.button15,
    alignItems: 'center',
    justifyContent: 'center',
    margin: '5%',
    borderRadius: 10,
  },
  label: { fontFamily: fontFamily.bold, fontSize: StyleVariables.buttonText },
});
