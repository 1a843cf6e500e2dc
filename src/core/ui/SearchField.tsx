import { useRef, useState } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { IconButton } from './IconButton';
import { useLanguage } from '../language';
import { Colors } from '../theme/colors';
import { getInputStyleProps } from './inputStyle';
import { actuatedNormalize, fontFamily, StyleVariables } from './sizes';
import { TextInput, type TextInputHandle } from './Text';
import { useThemeColors } from '../theme';
import type { useSearch } from './useSearch';

interface Props {
  search: Pick<ReturnType<typeof useSearch>, 'text' | 'type' | 'clear'>;
  placeholder?: string;
  /** What the keyboard's search key does besides closing the keyboard. */
  onSubmit?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Whether the text has been searched for; its colour tells. */
  isFound?: boolean;
  /** There is more to leave than a text. */
  canClear?: boolean;
  /** Whoever empties the field goes on typing. */
  keepsFocus?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The field above a list that can be searched, with a button that empties it. */
export function SearchField(props: Props) {
  const { search, placeholder, onSubmit, onFocus, onBlur, keepsFocus, style } = props;
  const language = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const input = useRef<TextInputHandle>(null);
  const name = placeholder ?? language.search;
  const [submitted, setSubmitted] = useState<string>();
  const { isFound = onSubmit !== undefined && submitted === search.text } = props;
  const { canClear = search.text !== '' } = props;
  const submit = () => {
    setSubmitted(search.text);
    onSubmit?.();
  };
  const clear = () => {
    if (!keepsFocus) input.current?.blur();
    search.clear();
    if (keepsFocus) input.current?.focus();
  };
  return (
    <View accessibilityRole="search" style={[styles.field, getInputStyleProps().style, style]}>
      <Image
        source={require('@assets/images/searchIcon.png')}
        resizeMode="contain"
        tintColor={Colors.primaryGray}
        style={styles.icon}
      />
      <TextInput
        ref={input}
        value={search.text}
        placeholder={name}
        placeholderTextColor={Colors.primaryGray}
        aria-label={name}
        returnKeyType="search"
        autoCorrect={false}
        onChangeText={search.type}
        onSubmitEditing={submit}
        onFocus={onFocus}
        onBlur={onBlur}
        style={[styles.input, { color: isFound ? Colors.primaryBlue : primaryTextColor }]}
      />
      {canClear && (
        <IconButton
          label={language.clean}
          icon={require('@assets/images/closeIcon.png')}
          size={side / 2.2}
          color="white"
          hitSlop={10}
          onPress={clear}
          style={styles.clear}
        />
      )}
    </View>
  );
}

const side = actuatedNormalize(18);

const styles = StyleSheet.create({
  field: {
    alignItems: 'center',
    backgroundColor: Colors.textInputBackgroundColor,
    borderRadius: 10,
    flexDirection: 'row',
    gap: 10,
    height: actuatedNormalize(40),
    paddingHorizontal: 12,
  },
  icon: { height: side, width: side },
  input: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.cardSmallText,
    height: '100%',
    // A field in a browser is else never narrower than its usual width.
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: {
    alignItems: 'center',
    backgroundColor: Colors.primaryGray,
    borderRadius: side / 2,
    height: side,
    justifyContent: 'center',
    width: side,
  },
});
