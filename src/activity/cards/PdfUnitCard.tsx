import { StyleSheet, View } from 'react-native';
import { unitCompletetionTypes } from '@/core/enumerations';
import { language, useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { fontFamily, Text, windowHeight } from '@/core/ui';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { showBlockedStart } from './blockedStart';
import { dateRangeText } from './dateRange';
import { UnitCardButton } from './UnitCardButton';
import { UnitCardFrame } from './UnitCardFrame';
import { UnitScoreBadge } from './UnitScoreBadge';

const { notStarted, continue: begun, completed } = unitCompletetionTypes;

/** A document to read. It opens where the user stopped, also when they take it again. */
export function PdfUnitCard({ unit }: UnitCardProps) {
  const { accessDate, detail, examContinue, startNow, takeAgain } = useLanguage();
  const { getActivityDetail, onDetailPress } = useActivityScreen();
  const { completionStatus, course, unitStartDate, unitEndDate } = unit;

  function start(): void {
    if (unit.isLocked) return void showBlockedStart(unit.lockReasonText ?? '');
    if (course?.expireErrorExist) return void showBlockedStart(language.expireErrorExist);
    const title = course?.title ?? '';
    void NavigationService.navigate('Pdf', { unit, getActivityDetail, title });
  }

  return (
    <UnitCardFrame unit={unit}>
      {unitStartDate && unitEndDate && (
        <View>
          <Text style={[styles.text, styles.heading]}>{accessDate}</Text>
          <Text style={styles.text}>{dateRangeText(unitStartDate, unitEndDate)}</Text>
        </View>
      )}
      <UnitScoreBadge unit={unit} />
      {completionStatus === notStarted && <UnitCardButton text={startNow} onPress={start} />}
      {completionStatus === begun && <UnitCardButton text={examContinue} onPress={start} />}
      {completionStatus === completed && (
        <View style={styles.row}>
          <UnitCardButton size="small" text={takeAgain} onPress={start} />
          <UnitCardButton size="small" text={detail} onPress={() => onDetailPress(unit)} />
        </View>
      )}
    </UnitCardFrame>
  );
}

const styles = StyleSheet.create({
  text: { color: 'white', fontSize: Math.min(windowHeight / 48, 21), textAlign: 'center' },
  heading: { fontFamily: fontFamily.semiBold, fontSize: Math.min(windowHeight / 45, 24) },
  row: { flexDirection: 'row', gap: 10 },
});
