import { useRef } from 'react';
import type { MomentPickerProps } from './momentPicker';
import { PickerSheet } from './pickerSheet';

/** The browser's own field, in a dialog: what was chosen counts when it is confirmed. */
export function MomentPicker(props: MomentPickerProps) {
  const { mode, label, value, earliest, font: fontFamily, onConfirm } = props;
  const input = useRef<HTMLInputElement>(null);
  const confirm = () => {
    if (input.current?.reportValidity()) onConfirm(input.current.value);
  };
  return (
    <PickerSheet {...props} onOk={confirm}>
      <input
        ref={input}
        autoFocus
        required
        type={mode}
        aria-label={label}
        defaultValue={value ?? ''}
        {...(mode === 'date' && { min: earliest ?? '1900-01-01', max: '9999-12-31' })}
        onKeyDown={({ key }) => key === 'Enter' && confirm()}
        style={{ ...field, fontFamily }}
      />
    </PickerSheet>
  );
}

const field = {
  height: 50,
  margin: '8px 8px 16px',
  padding: '0 12px',
  border: '1px solid #8e8e93',
  borderRadius: 10,
  background: 'white',
  color: 'black',
  colorScheme: 'light',
  fontSize: 18,
};
