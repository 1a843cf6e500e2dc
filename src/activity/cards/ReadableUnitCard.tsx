/*
 * Draws the card of a unit that is opened and read, inside the shared frame: the access dates, the
 * score badge, then buttons chosen by the completion status. A unit that is not started or begun
 * gets one button, a completed one gets two. The start buttons share one onStart, so the caller
 * decides what opening means. With another status no button is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { unitCompletetionTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import type { UnitRecord } from '@/net/records';
import { useActivityScreen } from '../screen/context';
import { dateRangeText } from '@/core/rules';
import { CardText } from './CardText';
import { UnitCardButton } from './UnitCardButton';
import { UnitCardFrame } from './UnitCardFrame';
import { UnitScoreBadge } from './UnitScoreBadge';

/**
 * The word continue is reserved and can't name a constant, hence begun.
 */
const { notStarted, continue: begun, completed } = unitCompletetionTypes;

/** A unit that opens as a page or a document: when, how far, and the way in. */
export function ReadableUnitCard({ unit, onStart }: { unit: UnitRecord; onStart: () => void }) {
  const { accessDate, detail, examContinue, startNow, takeAgain } = useLanguage();
  const { onDetailPress } = useActivityScreen();
  // The dates are shown only when both are there, since the range text needs a start and an end.
  const { completionStatus, unitStartDate, unitEndDate } = unit;
  return (
    <UnitCardFrame unit={unit}>
      {unitStartDate && unitEndDate && (
        <View>
          <CardText isHeading>{accessDate}</CardText>
          <CardText>{dateRangeText(unitStartDate, unitEndDate)}</CardText>
        </View>
      )}
      <UnitScoreBadge unit={unit} />
      {completionStatus === notStarted && <UnitCardButton text={startNow} onPress={onStart} />}
      {completionStatus === begun && <UnitCardButton text={examContinue} onPress={onStart} />}
      {completionStatus === completed && (
        <View style={styles.row}>
          <UnitCardButton size="small" text={takeAgain} onPress={onStart} />
          <UnitCardButton size="small" text={detail} onPress={() => onDetailPress(unit)} />
        </View>
      )}
    </UnitCardFrame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
});
