/*
 * Shows one date or time of the stay as a pressable field and opens a picker over it. The field
 * keeps only whether the picker is open; the value belongs to the parent, which gets it through
 * onConfirm and hands it back as the answer. Cancelling just closes the picker, so the parent
 * hears nothing.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  getInputStyleProps,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { usePickerWording } from '@/core/ui/form/usePickerWording';
import { MomentPicker } from '@/platform/momentPicker';

interface Props {
  mode: 'date' | 'time';
  /** Stands there until the user has answered. */
  label: string;
  /**
   * Null also while the form holds a date that the user hasn't confirmed yet.
   */
  answer: string | null;
  /** Where the picker starts. */
  start: string | null;
  hasFailed: boolean;
  /**
   * Dates have to arrive as "2026-05-04" and times as "14:00": the form later compares them as
   * text.
   */
  onConfirm: (value: string) => void;
}

/**
 * Metro bundles only images whose path is a literal, so the path can't be put together from the
 * mode.
 */
const icons = {
  date: require('@assets/images/calendarIcon.png'),
  time: require('@assets/images/clockIcon.png'),
};

/** A date or a time of the stay; nothing counts until it is confirmed. */
export function StayField({ mode, label, answer, start, hasFailed, onConfirm }: Props) {
  const { primaryTextColor: color, placeholderTextColor } = useThemeColors();
  const wording = usePickerWording();
  // The picker is mounted only while this is true, so each opening begins at the current start and
  // not at a value that was left behind.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // "2026-05-04" becomes "04/05/2026". A time has no dash and stays as it is, and null becomes
  // undefined, which lets the label take its place.
  const written = answer?.split('-').reverse().join('/');
  return (
    <>
      <Touchable
        accessibilityLabel={written ? `${label}: ${written}` : label}
        onPress={() => setOpen(true)}
        style={[styles.field, getInputStyleProps().style, hasFailed && styles.failed]}
      >
        <Text style={[styles.text, { color: written ? color : placeholderTextColor }]}>
          {written ?? label}
        </Text>
        <Image source={icons[mode]} resizeMode="contain" tintColor={color} style={styles.icon} />
      </Touchable>
      {isOpen && (
        <MomentPicker
          {...wording}
          mode={mode}
          label={label}
          value={start}
          onCancel={close}
          onConfirm={(value) => {
            close();
            onConfirm(value);
          }}
        />
      )}
    </>
  );
}

const icon = actuatedNormalize(18);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minHeight: actuatedNormalize(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.inputBorderColor,
    backgroundColor: 'white',
  },
  failed: { borderWidth: 1.5, borderColor: Colors.errorTextColor },
  text: { flex: 1, fontFamily: fontFamily.regular, fontSize: StyleVariables.cardSmallText },
  icon: { width: icon, height: icon },
});
