import { useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';

const foldedLines = 4;

export const bodySize = actuatedNormalize(15);
/** Lines are counted by their height, which therefore mustn't be left to the font. */
export const bodyLineHeight = Math.round(bodySize * 1.35);

interface Props {
  text?: string | null;
  /** Drawn where there is no text. */
  children?: ReactNode;
  onPressDetail?: () => void;
  /** Takes the place of the usual words on the button. */
  moreButtonChildren?: (isExpanded: boolean) => ReactNode;
}

/** Shows four lines of a text; a longer one unfolds. */
export function ShowMoreText(props: Props) {
  const { text, children, onPressDetail, moreButtonChildren } = props;
  const { primaryTextColor } = useThemeColors();
  const { showMore, seeLess } = useLanguage();
  const [isLong, setLong] = useState(false);
  const [isExpanded, setExpanded] = useState(false);

  const content = text ? (
    <Text style={[styles.text, { color: primaryTextColor }]}>{text}</Text>
  ) : (
    children
  );
  return (
    <View>
      <View style={[styles.window, !isExpanded && { maxHeight: foldedLines * bodyLineHeight }]}>
        <View
          style={styles.whole}
          onLayout={({ nativeEvent }) =>
            setLong(nativeEvent.layout.height > (foldedLines + 0.5) * bodyLineHeight)
          }
        >
          {onPressDetail ? <Touchable onPress={onPressDetail}>{content}</Touchable> : content}
        </View>
      </View>
      {isLong && (
        <Touchable
          aria-expanded={isExpanded}
          hitSlop={8}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.more}
        >
          {moreButtonChildren?.(isExpanded) ?? (
            <Text style={styles.moreText}>{isExpanded ? seeLess : showMore}</Text>
          )}
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Phones hand a greatest height down to the text, unless it is 'scroll', which there only cuts too.
  window: { overflow: Platform.OS === 'web' ? 'hidden' : 'scroll' },
  // All of it is laid out, however little is seen.
  whole: { flexShrink: 0 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: bodySize,
    letterSpacing: 0.29,
    lineHeight: bodyLineHeight,
  },
  more: { alignSelf: 'flex-start', marginTop: actuatedNormalize(6) },
  moreText: {
    color: Colors.commentTextButtonColors,
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(14),
  },
});
