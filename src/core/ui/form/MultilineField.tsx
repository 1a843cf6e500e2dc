import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { growing } from '@/platform/typing';
import {
  Colors,
  fontFamily,
  getInputStyleProps,
  smallText,
  StyleVariables,
  Text,
  TextInput,
  useThemeColors,
} from '..';
import { figures } from '../../text/direction';

interface Props {
  value: string;
  onChangeText: (text: string) => void;
  /** Also the field's name. */
  placeholder: string;
  /** The longest text, counted as the server counts. */
  longest?: number;
  /** How much of its room is taken, where it isn't said as usual; null: it is said elsewhere. */
  counter?: string | null;
  autoFocus?: boolean;
  /** Stands on a page of the app, in the colours of its theme, not on a white card. */
  onPage?: boolean;
  /** Scrolls a longer text within the height that its style gives; else it grows with the text. */
  scrolls?: boolean;
  style?: StyleProp<ViewStyle>;
  editable?: boolean;
}

/** No half of a character that takes two places, such as an emoji. */
export const cut = (text: string, longest: number): string =>
  text.length <= longest ? text : text.slice(0, longest).replace(/[\ud800-\udbff]$/, '');

/** A field for a longer text, which says how much of its room is taken. */
export function MultilineField({
  value,
  onChangeText,
  placeholder,
  longest,
  counter = `${value.length}/${longest}`,
  autoFocus,
  onPage = false,
  scrolls = false,
  style,
  editable,
}: Props) {
  const { primaryTextColor } = useThemeColors();
  const isFull = longest !== undefined && value.length >= longest;
  return (
    <View style={[styles.field, onPage && getInputStyleProps().style, style]}>
      <TextInput
        style={[styles.input, !scrolls && growing, onPage && { color: primaryTextColor }]}
        placeholder={placeholder}
        placeholderTextColor={Colors.primaryGray}
        aria-label={placeholder}
        value={value}
        onChangeText={(text) => onChangeText(longest === undefined ? text : cut(text, longest))}
        // A text that is far too long would hold up the keyboard before it is cut.
        maxLength={longest}
        editable={editable}
        autoFocus={autoFocus}
        multiline
        // An iPhone's page follows the written line only out of a field that doesn't scroll.
        scrollEnabled={scrolls}
      />
      {longest !== undefined && counter !== null && (
        <Text style={[styles.counter, isFull && styles.full]}>{figures(counter)}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.inputBorderColor,
    backgroundColor: 'white',
  },
  input: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: StyleVariables.cancelText * 6.5,
    paddingHorizontal: 14,
    paddingVertical: 12,
    textAlignVertical: 'top',
    color: Colors.loginTextColor,
    fontFamily: fontFamily.regular,
    fontSize: StyleVariables.cancelText,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  counter: {
    alignSelf: 'flex-end',
    paddingHorizontal: 10,
    paddingBottom: 6,
    color: Colors.primaryGray,
    fontSize: smallText(13),
  },
  full: { color: Colors.primaryRed },
});
