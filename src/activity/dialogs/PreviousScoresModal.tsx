/*
 * Shows earlier exam results as a table of date and score. The heading row stands outside the
 * scroll view and so stays in place while the results move below it. Heading and results are both
 * drawn by Row, which keeps their columns in line.
 */
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import { DialogCard, ModalHeader, type DataOf } from '@/core/modal';
import { writtenDate } from '@/core/rules';
import { fontFamily, sized, Text } from '@/core/ui';

declare module '@/core/modal/kinds' {
  interface ModalData {
    previousScores: { scores: { onDate: string; points: number | string }[] };
  }
}

/** The results of an exam's earlier attempts. */
export default function PreviousScoresModal({ data }: { data: DataOf<'previousScores'> }) {
  const { previousScores, dateStartsWithUpper, examScore } = useLanguage();
  // The results are drawn in the order they come in, without sorting. Their index serves as the
  // key, since two attempts could share a date and a score and the rows hold no state of their
  // own.
  const { scores } = data;
  return (
    <DialogCard buttons={null}>
      <ModalHeader title={previousScores} />
      <Row cells={[dateStartsWithUpper, examScore]} isHeading />
      <ScrollView nestedScrollEnabled alwaysBounceVertical={false} style={styles.list}>
        {scores.map(({ onDate, points }, index) => (
          <Row
            key={index}
            cells={[turkishToUpper(writtenDate(onDate, 'DD MMM YYYY HH:mm')), points]}
          />
        ))}
      </ScrollView>
    </DialogCard>
  );
}

interface RowProps {
  /**
   * The position decides the column: the first cell gets the wide date column, the second the
   * narrow one for points.
   */
  cells: [date: string, points: string | number];
  isHeading?: boolean;
}

function Row({ cells: [date, points], isHeading }: RowProps) {
  // For a result isHeading is undefined, and React Native skips such an entry in a style array.
  const text = [styles.text, isHeading && styles.heading];
  // The line is the top border of each result, so one also parts the heading from the first result
  // and none is drawn below the last.
  return (
    <View style={[styles.row, !isHeading && styles.line]}>
      <Text style={[text, styles.date]}>{date}</Text>
      <Text style={[text, styles.points]}>{points}</Text>
    </View>
  );
}

/**
 * The two column widths share the row, 62% and 38%, so a change to one needs the opposite change
 * to the other.
 */
const styles = StyleSheet.create({
  // About ten results; Android's lines are higher.
  list: { maxHeight: sized(Platform.OS === 'android' ? 286 : 276) },
  row: { flexDirection: 'row', paddingHorizontal: 7, paddingVertical: sized(5) },
  line: { borderColor: 'rgba(0,0,0,0.1)', borderTopWidth: 1 },
  text: { color: 'black', fontSize: sized(14) },
  heading: { fontFamily: fontFamily.semiBold },
  date: { width: '62%' },
  points: { width: '38%' },
});
