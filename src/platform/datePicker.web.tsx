import { useEffect, useRef } from 'react';
import type { DateInputProps } from './datePicker';

/** The browser's own date field. It shows dates in the browser's manner, so it isn't seen itself. */
export function DateInput(props: DateInputProps) {
  const { label, value, earliest, onChange, onFocusChange } = props;
  const input = useRef<HTMLInputElement>(null);
  // Written only when it differs: else a date could not be typed part by part.
  useEffect(() => {
    if (input.current && input.current.value !== (value ?? '')) input.current.value = value ?? '';
  }, [value]);
  return (
    <input
      ref={input}
      type="date"
      aria-label={label}
      defaultValue={value ?? ''}
      // While a year is typed, it passes through the first centuries.
      min={earliest ?? '1900-01-01'}
      max="9999-12-31"
      onFocus={() => onFocusChange?.(true)}
      onBlur={() => onFocusChange?.(false)}
      onClick={({ currentTarget }) => {
        // Else only the small sign at its end would open it.
        if ('showPicker' in currentTarget) currentTarget.showPicker();
      }}
      onChange={({ currentTarget }) => {
        if (currentTarget.validity.valid) onChange(currentTarget.value || null);
      }}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', opacity: 0 }}
    />
  );
}
