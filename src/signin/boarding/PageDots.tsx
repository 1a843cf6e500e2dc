/*
 * Draws one dot for each boarding page and marks the one in view. It holds no state: a press only
 * reports the page's id through showPage, and the mark moves once the caller passes a new
 * boardingPaging.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { Colors, Touchable } from '@/core/ui';
import { dotsHeight } from './measures';
import { boardingPages, type BoardingPageId } from './pages';

interface Props {
  boardingPaging: BoardingPageId;
  showPage: (id: BoardingPageId) => void;
}

/**
 * A dot has no text of its own, so the page's header names it for screen readers.
 */
export function PageDots({ boardingPaging, showPage }: Props) {
  const texts = useLanguage();
  return (
    <View role="tablist" style={styles.row}>
      {boardingPages.map(({ id }) => (
        <Touchable
          key={id}
          role="tab"
          accessibilityLabel={texts[`boardingHeader${id}`]}
          accessibilityState={{ selected: id === boardingPaging }}
          aria-selected={id === boardingPaging}
          style={styles.target}
          onPress={() => showPage(id)}
        >
          <View style={[styles.dot, id !== boardingPaging && styles.other]} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The target is larger than what is seen: a dot 8 wide gets 6 on both sides, so 20 can be pressed,
 * over the full dotsHeight.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center' },
  target: { height: dotsHeight, paddingHorizontal: 6, justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.dotColor },
  other: { opacity: 0.3 },
});
