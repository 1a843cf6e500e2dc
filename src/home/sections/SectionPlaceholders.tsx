/*
 * Draws gray shapes in place of the sections, with the same card sizes, gap and edge as the real
 * strips. They are hidden from screen readers, as they say nothing.
 */
import { StyleSheet, View } from 'react-native';
import { StyleVariables, useThemeColors } from '@/core/ui';
import { useCardSizes } from '@/catalog';
import { edge, gap } from './strip';

/** The shape of the sections, before any of them has come. */
export function SectionPlaceholders() {
  const { halfGray } = useThemeColors();
  // One row of wide cards stands above three rows of small ones.
  const { wide, small } = useCardSizes();
  const gray = { backgroundColor: halfGray };
  return (
    <View style={styles.sections} aria-hidden>
      {[wide, small, small, small].map((size, index) => (
        <View key={index} style={styles.section}>
          <View style={[styles.title, gray]} />
          <View style={styles.row}>
            <View style={[styles.card, size, gray]} />
            <View style={[styles.card, size, gray]} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Cards don't shrink, so a row may be wider than the window; `overflow` cuts it off.
 */
const styles = StyleSheet.create({
  sections: { gap: 25, opacity: 0.6, overflow: 'hidden', paddingStart: edge },
  section: { gap: 10 },
  title: { borderRadius: 4, height: StyleVariables.listHeaderText, width: '45%' },
  row: { flexDirection: 'row', gap },
  card: { borderRadius: 15, flexShrink: 0 },
});
