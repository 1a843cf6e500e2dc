import { useState } from 'react';
import { StyleSheet, type TextProps } from 'react-native';
import { fontFamily } from './sizes';
import { Text } from './Text';

interface Props extends TextProps {
  /** "<bold>" begins and ends a bold stretch. */
  text: string;
}

export function BoldMarkupText({ text, ...rest }: Props) {
  const [pieces] = useState(() => text.split('<bold>'));
  const face = StyleSheet.flatten(rest.style)?.fontFamily ?? fontFamily.regular;
  return (
    <Text {...rest}>
      {pieces.map((piece, index) => (
        <Text
          key={index}
          {...rest}
          style={[rest.style, { fontFamily: index % 2 ? fontFamily.bold : face }]}
        >
          {piece}
        </Text>
      ))}
    </Text>
  );
}
