/*
 * Draws a dot for each leaderboard, full for the current page and faint for the others. It keeps
 * no state: a press reports the index through `showPage`, and the dots change when a new `page`
 * comes back from the parent.
 */
import { StyleSheet, View } from 'react-native';
import { designHeight, Touchable, useThemeColors } from '@/core/ui';
import type { Leaderboard } from '@/net/records';

interface Props {
  boards: readonly Leaderboard[];
  page: number;
  /**
   * Counts from 0, like the position in `boards`.
   */
  showPage: (index: number) => void;
}

/** A mouse turns the pages here: its wheel belongs to the list. */
export function BoardDots({ boards, page, showPage }: Props) {
  const { primaryTextColor: backgroundColor } = useThemeColors();
  return (
    <View role="tablist" style={styles.row}>
      {boards.map(({ id, title }, index) => (
        <Touchable
          key={id}
          role="tab"
          accessibilityLabel={title}
          aria-selected={index === page}
          style={styles.target}
          onPress={() => showPage(index)}
        >
          <View style={[styles.dot, { backgroundColor }, index !== page && styles.other]} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Half of this as radius makes the square a circle. The pressable area around it stays at least 44
 * high, however small the dot.
 */
const side = designHeight / 90;

const styles = StyleSheet.create({
  row: { alignSelf: 'center', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  target: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 6 },
  dot: { borderRadius: side / 2, height: side, width: side },
  other: { opacity: 0.3 },
});
