import { StyleSheet, Text as NativeText, TextInput as NativeTextInput } from 'react-native';
import type { TextInputProps, TextProps } from 'react-native';
import { customTextInputProps, customTextProps, faceWeights, fontFamily } from './sizes';

/** Every text of the app: its own faces, and no growing with the system's font size. */
export function Text({ style, ...rest }: TextProps) {
  const fontWeight = faceWeights[StyleSheet.flatten(style)?.fontFamily ?? fontFamily.regular];
  return (
    <NativeText
      allowFontScaling={false}
      style={[customTextProps.style, fontWeight && { fontWeight }, style]}
      {...rest}
    />
  );
}

export type { TextInputProps };

export function TextInput({
  style,
  ...rest
}: TextInputProps & { ref?: React.Ref<NativeTextInput> }) {
  return (
    <NativeTextInput
      allowFontScaling={false}
      style={[{ fontFamily: fontFamily.regular }, customTextInputProps.style, style]}
      {...rest}
    />
  );
}
export type TextInputHandle = NativeTextInput;
