import { useState, type ComponentType, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Colors,
  fontFamily,
  getInputStyleProps,
  StyleVariables,
  Text,
  TextInput,
  type TextInputHandle,
  type TextInputProps,
  useThemeColors,
} from '..';

interface Props extends Omit<TextInputProps, 'style' | 'children'> {
  ref?: Ref<TextInputHandle>;
  /** What was typed is not right. */
  wrong?: boolean;
  /** Of the text, where it isn't the usual. */
  color?: string;
  /** Stands at the end of the field. */
  icon?: ReactNode;
  /** Stands on a page of the app, in the colours of its theme, not on a white card. */
  onPage?: boolean;
  Input?: ComponentType<TextInputProps & { ref?: Ref<TextInputHandle> }>;
}

/** A field of a form; its placeholder is also its name. */
export function Field({
  wrong = false,
  icon,
  onPage = false,
  color: ownColor,
  Input = TextInput,
  onFocus,
  onBlur,
  ...rest
}: Props) {
  const { primaryTextColor } = useThemeColors();
  const color = ownColor ?? (onPage ? primaryTextColor : Colors.loginTextColor);
  // A field would cut a long placeholder off: it stands in front, in two lines if need be. There is
  // nothing to clear yet, so it may take the icon's room.
  const showsLongText = !rest.value && (rest.placeholder?.length ?? 0) > 24;
  const [focused, setFocused] = useState(false);
  return (
    <View
      style={[
        styles.field,
        onPage && getInputStyleProps().style,
        focused && { borderColor: color },
        wrong && styles.wrong,
      ]}
    >
      <Input
        style={[styles.input, { color }]}
        placeholderTextColor={showsLongText ? 'transparent' : Colors.primaryGray}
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
      {showsLongText ? (
        <View aria-hidden style={styles.long}>
          <Text numberOfLines={2} style={styles.longText}>
            {rest.placeholder}
          </Text>
        </View>
      ) : (
        icon
      )}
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
  wrong: { borderColor: Colors.wrongBorderColor },
  input: {
    flex: 1,
    // A field in a browser is else never narrower than its usual width.
    minWidth: 0,
    height: '100%',
    paddingStart: 14,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.cancelText,
    // The border tells where the focus is.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  long: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: 14,
    pointerEvents: 'none',
  },
  longText: { color: Colors.primaryGray, fontSize: StyleVariables.cardSmallText },
});
