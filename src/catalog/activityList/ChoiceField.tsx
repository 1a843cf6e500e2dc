import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { fontFamily, StyleVariables, Text, useThemeColors } from '@/core/ui';
import { DropDown } from '@/core/ui/form/DropDown';
import type { Choice } from '@/core/ui/form/DropDownList';
import { allValue } from './filter';

interface Props {
  label: string;
  choices: readonly Choice<number>[];
  value?: number | null;
  disabled?: boolean;
  onChoose: (value: number) => void;
}

/** A drop-down with its name above it, whose first choice is not to filter. */
export function ChoiceField({ label, choices, value, ...rest }: Props) {
  const { all } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={styles.column}>
      <Text style={[styles.label, { color }]}>{label}</Text>
      <DropDown
        onPage
        label={label}
        placeholder={all}
        choices={[{ value: allValue, label: all }, ...choices]}
        value={value ?? allValue}
        {...rest}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 6 },
  label: { fontFamily: fontFamily.semiBold, fontSize: StyleVariables.cardSmallText },
});
