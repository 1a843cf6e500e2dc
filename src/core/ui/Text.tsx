import type { ReactNode } from 'react';
import { StyleSheet, Text as NativeText, TextInput as NativeTextInput } from 'react-native';
import type { TextInputProps, TextProps } from 'react-native';
import { isTurnedAround, towardsEnd } from '../text/direction';
import { customTextInputProps, customTextProps, faceWeights, fontFamily } from './sizes';
import { useThemeColors } from './theme';

const ownText = (children: ReactNode): string =>
  [children]
    .flat()
    .filter((child) => typeof child === 'string')
    .join('');

/** Every text of the app: its own faces, and no growing with the system's font size. */
export function Text({ style, children, ...rest }: TextProps) {
  const fontWeight = faceWeights[StyleSheet.flatten(style)?.fontFamily ?? fontFamily.regular];
  return (
    <NativeText
      allowFontScaling={false}
      style={[customTextProps.style, fontWeight && { fontWeight }, style]}
      {...rest}
    >
      {isTurnedAround(ownText(children)) && towardsEnd}
      {children}
    </NativeText>
  );
}

/** What matters less than the text beside it, but is still to be read on any ground. */
export function GreyText({ style, ...rest }: TextProps) {
  const { transparentText: color } = useThemeColors();
  return <Text style={[{ color }, style]} {...rest} />;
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
