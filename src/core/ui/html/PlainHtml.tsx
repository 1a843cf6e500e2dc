import { useEffect, useEffectEvent } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '../../theme/colors';
import type { HtmlViewProps } from './props';
import { fontFamily } from '../sizes';
import { Text } from '../Text';
import { useIsDark } from '../../theme';
import type { TextPart } from './plainText';

interface Props extends Omit<HtmlViewProps, 'htmlText' | 'specialWidth'> {
  parts: TextPart[];
  style: StyleProp<ViewStyle>;
}

/** A text that needs no page; it looks as it would on one. */
export function PlainHtml(props: Props) {
  const {
    parts,
    isCopyPasteAllowed = true,
    modal,
    loadEnd,
    onOpenImageOnZoomModal: _pictures,
    forExamResultScreen: _isPlain,
    scrollEnabled: _scrolls,
    blankClicked: _blanks,
    indent: _indent,
    onRows: _rows,
    ...rest
  } = props;
  const color = useIsDark() && !modal ? Colors.secondaryTextColor : Colors.primaryTextColor;
  const tellLoaded = useEffectEvent(() => loadEnd?.());
  const text = parts.map((part) => part.text).join('');
  useEffect(() => tellLoaded(), [text]);
  return (
    <View {...rest}>
      <Text selectable={isCopyPasteAllowed} style={[styles.text, { color }]}>
        {parts.map(({ text, bold, italic, underlined }, place) =>
          bold || italic || underlined ? (
            <Text
              key={place}
              style={[
                bold && styles.bold,
                italic && styles.italic,
                underlined && styles.underlined,
              ]}
            >
              {text}
            </Text>
          ) : (
            text
          ),
        )}
      </Text>
    </View>
  );
}

// The size and the margin that a page has of itself.
const styles = StyleSheet.create({
  text: {
    fontFamily: Platform.OS === 'android' ? 'Noto Sans' : fontFamily.regular,
    fontSize: 16,
    margin: 8,
  },
  bold: Platform.OS === 'android' ? { fontWeight: 'bold' } : { fontFamily: fontFamily.bold },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
});
