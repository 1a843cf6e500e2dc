import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { MomentPicker, type MomentPickerProps } from './momentPicker';

export interface DateInputProps extends Pick<
  MomentPickerProps,
  'label' | 'value' | 'earliest' | 'locale' | 'texts' | 'font'
> {
  /** Dates are written "2026-05-04"; none is null. */
  onChange: (date: string | null) => void;
  /** Where there are keys: whoever shows the date also shows that they lead here. */
  onFocusChange?: (hasFocus: boolean) => void;
}

/** Lies unseen over what shows the date, and lets the user choose another. */
export function DateInput({ onChange, ...rest }: DateInputProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={rest.label}
        accessibilityValue={{ text: rest.value ?? '' }}
        onPress={() => setOpen(true)}
        style={StyleSheet.absoluteFill}
      />
      {isOpen && (
        <MomentPicker
          {...rest}
          mode="date"
          onConfirm={(date) => {
            close();
            onChange(date);
          }}
          onCancel={close}
        />
      )}
    </>
  );
}
