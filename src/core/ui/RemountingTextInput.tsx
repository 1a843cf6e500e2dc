import { useState, type Ref } from 'react';
import { TextInput, type TextInputHandle, type TextInputProps } from './Text';

interface Props extends TextInputProps {
  customRef?: Ref<TextInputHandle>;
}

/** A field that is made anew when its screen empties it, so that it has the focus again. */
export function RemountingTextInput({ customRef, value, ...rest }: Props) {
  const [previous, setPrevious] = useState(value);
  const [emptied, setEmptied] = useState(0);
  if (value !== previous) {
    setPrevious(value);
    if (!value) setEmptied(emptied + 1);
  }
  return <TextInput key={emptied} ref={customRef} value={value} autoFocus {...rest} />;
}
