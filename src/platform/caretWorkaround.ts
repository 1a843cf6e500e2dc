import { useState } from 'react';
import { Platform } from 'react-native';

const brands = ['redmi', 'xiaomi', 'poco', 'pocophone'];

export function hidesCaret(): boolean {
  if (Platform.OS !== 'android' || Number(Platform.Version) <= 28) return false;
  return brands.includes(String(Platform.constants?.Brand).toLowerCase());
}

/** Some phones draw the caret in the wrong place until the field first has the focus. */
export function useCaretWorkaround() {
  const [caretHidden, setHidden] = useState(hidesCaret);
  return { caretHidden, onFocus: () => setHidden(false) };
}
