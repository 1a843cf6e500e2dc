import type { TextInput, View } from 'react-native';

export const putCaretAtEnd = (field: TextInput, text: string): void =>
  field.setSelection(text.length, text.length);

/** For the `ref` of a view; phones have nothing to add to what its fields hide by themselves. */
export const preventCopying = (_view: View | null): void => undefined;

/** The style of a field that grows with its text. */
export const growing = {};
