/*
 * Shows the exam's title, its outcome and the achieved points in a card whose status text and
 * badge share one colour. Success or failure decides text and colour; for anything else the
 * completion status gives the text.
 */
import { StyleSheet, View } from 'react-native';
import { unitSuccessStatusTypes as success } from '@/core/enumerations';
import { turkishToUpper, useLanguage } from '@/core/language';
import { convertAchievedPoint } from '@/core/text';
import { Colors, fontFamily, sized, Text } from '@/core/ui';
import type { ExamResultUnit } from '@/net/records';
import { ExamCard } from '../ExamCard';
import { examStatusText } from '../examStatusText';

interface Props {
  unit: ExamResultUnit;
  title?: string;
}

/** Tells in one look how an exam went. */
export function ExamResultHeaderCard({ unit, title }: Props) {
  const { successfull, failed, point } = useLanguage();
  const { successStatus, completionStatus, score } = unit;
  // Partial, so that looking up a status without an entry is typed as possibly undefined and the
  // fallback below is required.
  const outcomes: Partial<Record<number, [text: string, color: string]>> = {
    [success.successfull]: [successfull, Colors.successfulBgColor],
    [success.failed]: [failed, Colors.unsuccessfulBgColor],
  };
  // Used when the unit was neither passed nor failed, for example when it is completed but not yet
  // judged.
  const undecided = [examStatusText(completionStatus), Colors.thirdColor] as const;
  // A missing success status is looked up as uncertain, which has no entry of its own and so ends
  // in the undecided pair.
  const [status, color] = outcomes[successStatus ?? success.uncertain] ?? undecided;
  return (
    <ExamCard title={title} status={status} statusColor={color}>
      <View style={[styles.badge, { backgroundColor: color }]}>
        <Text style={styles.score}>{convertAchievedPoint(score)}</Text>
        <Text style={styles.word}>{turkishToUpper(point)}</Text>
      </View>
    </ExamCard>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', borderRadius: 10, minWidth: 64, padding: 8 },
  score: { color: 'white', fontFamily: fontFamily.bold, fontSize: sized(24) },
  word: { color: 'white', fontFamily: fontFamily.semiBold, fontSize: sized(12) },
});
