import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { fontFamily, StyleVariables, TextInput } from '@/core/ui';
import type { TextInputHandle, TextInputProps } from '@/core/ui';
import { growing, putCaretAtEnd } from '@/platform/typing';
import { HocForPreventCopyPaste } from './HocForPreventCopyPaste';

interface Props extends TextInputProps {
  value: string;
  isCopyPasteAllowed?: boolean;
  /** Takes the focus by itself, once its dialog stands. */
  focusesItself?: boolean;
}

/** A field for a typed answer, which can be kept from copying and pasting. */
export function AnswerInput({ isCopyPasteAllowed, focusesItself, style, ...rest }: Props) {
  const field = useRef<TextInputHandle>(null);
  const focus = () => {
    if (!field.current || rest.editable === false) return;
    field.current.focus();
    putCaretAtEnd(field.current, rest.value);
  };
  const focusFirst = useEffectEvent(focus);
  useEffect(() => {
    if (!focusesItself) return;
    const timer = setTimeout(() => focusFirst(), 100);
    return () => clearTimeout(timer);
  }, [focusesItself]);

  return (
    <HocForPreventCopyPaste isCopyPasteAllowed={isCopyPasteAllowed} onPress={focus}>
      <TextInput
        {...rest}
        ref={field}
        style={[styles.input, growing, style]}
        contextMenuHidden={!isCopyPasteAllowed}
        multiline
        // As it grows, an iPhone's page follows the written line.
        scrollEnabled={false}
      />
    </HocForPreventCopyPaste>
  );
}

const styles = StyleSheet.create({
  input: {
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    textAlignVertical: 'top',
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.questionText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
