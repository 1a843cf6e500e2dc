import { useState } from 'react';
import type { TextInputProps } from '..';
import { useThemeColors } from '..';
import { Field } from './Field';
import { EyeIcon } from './FieldIcon';

interface Props extends Omit<TextInputProps, 'style' | 'children' | 'value'> {
  value: string;
  wrong: boolean;
}

/** A field on a page of the app whose text can be made readable. */
export function PasswordField({ value, ...rest }: Props) {
  const { primaryTextColor } = useThemeColors();
  const [masked, setMasked] = useState(true);
  return (
    <Field
      onPage
      value={value}
      secureTextEntry={masked}
      returnKeyType="go"
      icon={
        <EyeIcon
          active={value !== ''}
          open={!masked}
          crossed={masked}
          color={primaryTextColor}
          onPress={() => setMasked(!masked)}
        />
      }
      {...rest}
    />
  );
}
