import { StyleSheet, View } from 'react-native';
import { StyleVariables, useThemeColors } from '@/core/ui';
import { cardSizes, type CardSize } from '@/catalog';
import { edge, gap } from './strip';

const { wide, small } = cardSizes;
const rows: CardSize[] = [wide, small, small, small];

/** The shape of the sections, before any of them has come. */
export function SectionPlaceholders() {
  const { halfGray } = useThemeColors();
  const gray = { backgroundColor: halfGray };
  return (
    <View style={styles.sections} aria-hidden>
      {rows.map((size, index) => (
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

const styles = StyleSheet.create({
  sections: { gap: 25, opacity: 0.6, overflow: 'hidden', paddingStart: edge },
  section: { gap: 10 },
  title: { borderRadius: 4, height: StyleVariables.listHeaderText, width: '45%' },
  row: { flexDirection: 'row', gap },
  card: { borderRadius: 15, flexShrink: 0 },
});
