/*
 * Draws an exam's card, from its dates and facts to the buttons that lead into it. What can be
 * done comes from examState and the time left from useTimeToExam, both fed with the unit and its
 * activity, and the card only turns their answers into views. enterExam and retakeExam carry out
 * the steps behind the buttons; they are given the screen's getActivityDetail, so that they can
 * have the activity loaded again.
 */
import { StyleSheet, View } from 'react-native';
import { unitCompletetionTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import { useWindow } from '@/core/ui';
import { dateRangeText } from '@/core/rules';
import { CardText } from '../cards/CardText';
import { UnitCardButton } from '../cards/UnitCardButton';
import { UnitCardFrame } from '../cards/UnitCardFrame';
import { UnitScoreBadge } from '../cards/UnitScoreBadge';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { enterExam, retakeExam } from './enterExam';
import { TimeToExam } from './TimeToExam';
import { examState } from './examState';
import { useTimeToExam } from './useTimeToExam';

/** An exam: when it is, what it takes, and the way into it and to its results. */
export function ExamUnitCard({ unit, activity }: UnitCardProps) {
  const texts = useLanguage();
  // The row of small buttons takes 94% of this width: a column of 300 makes it 282.
  const { column } = useWindow();
  const { getActivityDetail } = useActivityScreen();
  // While there is time left the timer is drawn and the start button is held back. Only starting
  // waits for it; continuing and retaking don't look at it.
  const left = useTimeToExam(unit, activity);
  // A single value decides between start, continue and retake, so at most one of them is offered.
  // The lock reason is written on the card only when there is no way at all; a locked exam that
  // still has one keeps its button.
  const { way, hasResult } = examState(unit, activity);
  const { exam, unitStartDate, unitEndDate } = unit;
  // A value is left out only when it is null or undefined, so a pass mark of 0 is still shown. The
  // const assertion keeps each entry a pair of label and value.
  const facts = [
    [texts.numberOfQuestions, exam?.numberOfQuestions],
    [texts.pointToPass, exam?.minPoint],
  ] as const;
  // A missing exam and an empty list both hide the button for earlier scores. The checks below
  // compare the length with 0 because a bare 0 would itself be rendered, which React Native
  // doesn't allow outside a Text.
  const scores = exam?.previousExamResults ?? [];
  // Starting and continuing share this call; enterExam is given the unit and has to tell the cases
  // apart itself.
  const enter = () => enterExam(unit, getActivityDetail);
  // Retake, result and earlier scores can stand side by side in one row, hence the small size and
  // the room for two lines of text.
  const small = (text: string, onPress: () => void) => (
    <UnitCardButton size="small" numberOfLines={2} text={text} onPress={onPress} />
  );
  return (
    <UnitCardFrame unit={unit}>
      <View>
        {unitStartDate && unitEndDate && (
          <>
            <CardText isHeading>{texts.examDate}</CardText>
            <CardText>{dateRangeText(unitStartDate, unitEndDate)}</CardText>
          </>
        )}
        {unit.isLocked && !way && (
          <CardText isHeading numberOfLines={2}>
            {unit.lockReasonText}
          </CardText>
        )}
        {facts.map(
          ([label, value]) =>
            value != null && (
              <CardText key={label}>
                {label}: {value}
              </CardText>
            ),
        )}
      </View>
      {left && <TimeToExam left={left} />}
      {unit.completionStatus === unitCompletetionTypes.completed && (
        <UnitScoreBadge inCapitals unit={unit} />
      )}
      {way === 'start' && !left && <UnitCardButton text={texts.startNow} onPress={enter} />}
      {way === 'continue' && <UnitCardButton text={texts.examContinue} onPress={enter} />}
      {(way === 'retake' || hasResult || scores.length > 0) && (
        <View style={[styles.row, { width: column * 0.94 }]}>
          {way === 'retake' &&
            small(texts.takeAgain, () => void retakeExam(unit, getActivityDetail))}
          {hasResult &&
            small(
              texts.result,
              () => void NavigationService.navigate('ExamResultDetail', { unit }),
            )}
          {scores.length > 0 &&
            small(
              texts.previousScores,
              () => void store.dispatch(show(modals.previousScores, { scores })),
            )}
        </View>
      )}
    </UnitCardFrame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6, justifyContent: 'center' },
});
