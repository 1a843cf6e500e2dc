/*
 * Draws the text being written as plain and marked pieces in an input, inside a scroll area of
 * limited height. The text, mentions and caret come in through `writing`, and edits and caret
 * moves go straight out through the callbacks. Only the scroll position and one measured height
 * are kept here, in refs. While there is a search range, an invisible copy of the text up to its
 * "@" is laid out behind the input; its height tells where to scroll once the list is shown.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, fontFamily, Text, useThemeColors, useWindow } from '@/core/ui';
import { useKeyboardHeight } from '@/platform/keyboard';
import { MarkedInput, type MarkedInputProps, type MarkedPiece } from '@/platform/markedInput';
import { endOf, type MentionedText } from './mentionItem';
import type { Writing } from './tracker';

const size = 15;
const lineHeight = 22;
const highest = 300;
/** Of the page, what lies above and below the text. */
const surroundings = 160;
/** One line in its margins; of a longer text, two. */
const lowest = 2 * lineHeight + 4;

function formattedText({ text, items }: MentionedText): MarkedPiece[] {
  let end = 0;
  const pieces: MarkedPiece[] = [];
  for (const item of items) {
    pieces.push({ text: text.slice(end, item.position), isMarked: false });
    pieces.push({ text: item.label, isMarked: true });
    end = endOf(item);
  }
  return [...pieces, { text: text.slice(end), isMarked: false }];
}

/** While the list takes its room, the text shows the line in which somebody is looked for. */
function useLineInView(isListShown: boolean) {
  const area = useRef<ScrollView>(null);
  // These are refs because scrolling and layout write them often, and neither needs a new render.
  const top = useRef(0);
  const heightToWord = useRef(0);
  // Depends on the flag alone: the height is read when the list appears, and typing on while it
  // stays doesn't scroll again.
  useEffect(() => {
    if (!isListShown) return;
    const before = top.current;
    // The same flag changes the area's maxHeight, and how far it can scroll depends on its height
    // once laid out; hence the wait.
    const scroll = (y: number) => setTimeout(() => area.current?.scrollTo({ y }), 200);
    // The measured height includes the line of the "@", so one line less is that line's top: in
    // the third line, 66 - 22 = 44.
    const due = scroll(heightToWord.current - lineHeight);
    return () => {
      // A list that goes within the 200 ms must not scroll the text any more; then the place from
      // before the list is restored.
      clearTimeout(due);
      scroll(before);
    };
  }, [isListShown]);
  return {
    area,
    keepTop: (y: number) => void (top.current = y),
    keepHeight: (height: number) => void (heightToWord.current = height),
  };
}

interface Props {
  writing: Writing;
  isListShown: boolean;
  onChangeText: MarkedInputProps['onChangeText'];
  onMoveCaret: MarkedInputProps['onMoveCaret'];
}

/** The text with its mentions in colour. */
export function MentionableTextInput({ writing, isListShown, onChangeText, onMoveCaret }: Props) {
  const { whatToShare } = useLanguage();
  const theme = useThemeColors();
  const { area, keepTop, keepHeight } = useLineInView(isListShown);
  const { text, range, caret } = writing;
  // An iPhone brings the written line into view within this area, but not the area itself.
  const room = useWindow().height - useKeyboardHeight() - surroundings;
  // In a window of 800 with a keyboard of 300, room is 340 and the area may grow to 300; in one of
  // 600, room is 140 and decides. Below 48 it never goes, and 48 is also its limit while the list
  // is shown.
  return (
    <ScrollView
      ref={area}
      bounces={false}
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => keepTop(nativeEvent.contentOffset.y)}
      style={[
        styles.area,
        { backgroundColor: theme.inputBgColor, borderColor: theme.inputBorderColor },
        { maxHeight: isListShown ? lowest : Math.max(lowest, Math.min(highest, room)) },
      ]}
    >
      <MarkedInput
        pieces={formattedText(writing)}
        caret={caret}
        onChangeText={onChangeText}
        onMoveCaret={onMoveCaret}
        placeholder={whatToShare}
        look={{
          size,
          lineHeight,
          color: theme.primaryTextColor,
          placeholderColor: Colors.primaryGray,
          markColor: Colors.buttonText,
          font: fontFamily.regular,
          markFont: fontFamily.semiBold,
        }}
      />
      {range && (
        <View aria-hidden style={styles.measure}>
          <Text
            onLayout={({ nativeEvent }) => keepHeight(nativeEvent.layout.height)}
            style={styles.text}
          >
            {text.slice(0, range.start + 1)}
          </Text>
        </View>
      )}
    </ScrollView>
  );
}

/**
 * The copy is positioned absolutely, so it takes no room in the scroll area. Its font size, line
 * height and margins decide where it wraps; when the input's look changes, they have to follow or
 * the scroll misses the line.
 */
const styles = StyleSheet.create({
  area: { borderRadius: 8, borderWidth: 1, flexGrow: 0 },
  measure: { end: 10, opacity: 0, pointerEvents: 'none', position: 'absolute', start: 10 },
  text: { fontSize: size, lineHeight },
});
