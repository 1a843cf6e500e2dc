/*
 * Shows an answer as selectable text that folds when it is long. `addressesApart` cuts the text
 * into pieces in which plain text and addresses take turns: of three pieces, 0 and 2 stay plain
 * and 1 becomes a link. That rests on position alone, so the first piece has to be plain text,
 * even if empty; otherwise text and links would change places.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { handleLinkAndNavigate } from '@/core/links/handleLinkAndNavigate';
import { actuatedNormalize, fontFamily, Text, useThemeColors } from '@/core/ui';
import { FoldArrow } from '@/core/ui/FoldArrow';
import { bodyLineHeight, bodySize, ShowMoreText } from '@/posts';
import { addressesApart } from './typedAnswer';

/** The answer to read, with its web addresses as links. */
export function AnswerText({ text }: { text: string }) {
  const { readMore, seeLess } = useLanguage();
  // One theme color serves the answer, the button and its arrow, while links keep a fixed color in
  // both themes.
  const { primaryTextColor: color } = useThemeColors();
  return (
    <ShowMoreText
      moreButtonChildren={(isExpanded) => (
        <View style={styles.more}>
          <Text style={[styles.moreText, { color }]}>{isExpanded ? seeLess : readMore}</Text>
          <FoldArrow isUnfolded={isExpanded} size={12} color={color} />
        </View>
      )}
    >
      <Text selectable style={[styles.text, { color }]}>
        {addressesApart(text).map((piece, index) =>
          index % 2 ? (
            <Text
              key={index}
              accessibilityRole="link"
              onPress={() => handleLinkAndNavigate(piece)}
              style={styles.link}
            >
              {piece}
            </Text>
          ) : (
            piece
          ),
        )}
      </Text>
    </ShowMoreText>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: bodySize, lineHeight: bodyLineHeight },
  link: { color: '#1E90FF' },
  more: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  moreText: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
});
