import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DateInput } from '@/platform/datePicker';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  getInputStyleProps,
  StyleVariables,
  Text,
  useThemeColors,
} from '..';
import { usePickerWording } from './usePickerWording';

interface Props {
  label: string;
  /** Written "2026-05-04". */
  value: string | null;
  earliest?: string | null;
  onChange: (date: string | null) => void;
}

/** A date, with its name above it. */
export function DateField({ label, value, earliest, onChange }: Props) {
  const wording = usePickerWording();
  const { primaryTextColor: color } = useThemeColors();
  const [hasFocus, setFocus] = useState(false);
  return (
    <View style={styles.column}>
      <Text style={[styles.label, { color }]}>{label}</Text>
      <View style={[styles.field, getInputStyleProps().style, hasFocus && { borderColor: color }]}>
        <Text style={[styles.date, { color }]}>{value?.split('-').reverse().join('/')}</Text>
        <Image
          source={require('@assets/images/calendarIcon.png')}
          resizeMode="contain"
          tintColor={color}
          style={styles.icon}
        />
        <DateInput
          {...wording}
          label={label}
          value={value}
          earliest={earliest}
          onChange={onChange}
          onFocusChange={setFocus}
        />
      </View>
    </View>
  );
}

const icon = actuatedNormalize(18);

const styles = StyleSheet.create({
  column: { flex: 1, gap: 6 },
  label: { fontFamily: fontFamily.semiBold, fontSize: StyleVariables.cardSmallText },
  field: {
    minHeight: actuatedNormalize(45),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.inputBorderColor,
    backgroundColor: 'white',
  },
  date: { flex: 1, fontFamily: fontFamily.regular, fontSize: StyleVariables.cardSmallText },
  icon: { width: icon, height: icon },
});
