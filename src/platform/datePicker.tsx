import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Modal, Platform, Pressable, StyleSheet, Text, View } from 'react-native';

export interface DateInputProps {
  label: string;
  /** Dates are written "2026-05-04"; none is null. */
  value: string | null;
  earliest?: string | null;
  /** The language of the calendar, such as "tr". */
  locale: string;
  texts: { ok: string; cancel: string };
  onChange: (date: string | null) => void;
  /** Where there are keys: whoever shows the date also shows that they lead here. */
  onFocusChange?: (hasFocus: boolean) => void;
}

const two = (number: number) => String(number).padStart(2, '0');
const written = (date: Date) =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
const read = (date: string) => new Date(`${date}T12:00:00`);

/** Lies unseen over what shows the date, and lets the user choose another. */
export function DateInput({ label, value, onChange, ...rest }: DateInputProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const confirm = (date: Date) => {
    close();
    onChange(written(date));
  };
  const Picker = Platform.OS === 'ios' ? PickerSheet : PickerDialog;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityValue={{ text: value ?? '' }}
        onPress={() => setOpen(true)}
        style={StyleSheet.absoluteFill}
      />
      {isOpen && (
        <Picker
          {...rest}
          first={value ? read(value) : new Date()}
          onConfirm={confirm}
          onCancel={close}
        />
      )}
    </>
  );
}

interface PickerProps extends Pick<DateInputProps, 'earliest' | 'locale' | 'texts'> {
  first: Date;
  onConfirm: (date: Date) => void;
  onCancel: () => void;
}

/** Android's picker is a dialog of its own. */
function PickerDialog({ first, earliest, texts, onConfirm, onCancel }: PickerProps) {
  return (
    <DateTimePicker
      value={first}
      minimumDate={earliest ? read(earliest) : undefined}
      positiveButton={{ label: texts.ok }}
      negativeButton={{ label: texts.cancel }}
      onValueChange={(_, date) => onConfirm(date)}
      onDismiss={onCancel}
    />
  );
}

/** That of iPhones is a part of a page. */
function PickerSheet({ first, earliest, locale, texts, onConfirm, onCancel }: PickerProps) {
  const [date, setDate] = useState(first);
  return (
    <Modal transparent animationType="fade" onRequestClose={onCancel}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <DateTimePicker
            value={date}
            minimumDate={earliest ? read(earliest) : undefined}
            display="inline"
            themeVariant="light"
            locale={locale}
            onValueChange={(_, next) => setDate(next)}
          />
          <View style={styles.buttons}>
            <Pressable accessibilityRole="button" onPress={onCancel} style={styles.button}>
              <Text style={styles.text}>{texts.cancel}</Text>
            </Pressable>
            <Pressable
              accessibilityRole="button"
              onPress={() => onConfirm(date)}
              style={styles.button}
            >
              <Text style={styles.text}>{texts.ok}</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', padding: 16, backgroundColor: 'rgba(0,0,0,0.5)' },
  card: { padding: 12, borderRadius: 20, backgroundColor: 'white' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
  button: { minWidth: 80, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  text: { color: 'black', fontSize: 17, fontWeight: '600' },
});
