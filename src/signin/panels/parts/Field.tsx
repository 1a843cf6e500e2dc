import { useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Colors,
  fontFamily,
  StyleVariables,
  TextInput,
  type TextInputHandle,
  type TextInputProps,
} from '@/core/ui';

interface Props extends Omit<TextInputProps, 'style' | 'children'> {
  ref?: Ref<TextInputHandle>;
  /** What was typed is not right. */
  wrong?: boolean;
  /** Stands at the end of the field. */
  icon: ReactNode;
}

/** A field of a panel; its placeholder is also its name. */
export function Field({ wrong = false, icon, onFocus, onBlur, ...rest }: Props) {
  const [focused, setFocused] = useState(false);
  return (
    <View style={[styles.field, focused && styles.focused, wrong && styles.wrong]}>
      <TextInput
        style={styles.input}
        placeholderTextColor={Colors.primaryGray}
        aria-label={rest.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        {...rest}
      />
      {icon}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    height: StyleVariables.input15,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.inputBorderColor,
    backgroundColor: 'white',
  },
  focused: { borderColor: Colors.loginTextColor },
  wrong: { borderColor: Colors.wrongBorderColor },
  input: {
    flex: 1,
    // A field in a browser is else never narrower than its usual width.
    minWidth: 0,
    height: '100%',
    paddingStart: 14,
    color: Colors.loginTextColor,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.cancelText,
    // The border tells where the focus is.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
