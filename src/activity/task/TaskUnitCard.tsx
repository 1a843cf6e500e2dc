import { StyleSheet, View } from 'react-native';
import { unitCompletetionTypes, unitTaskCompletionType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { hasActivityEnded, dateRangeText } from '@/core/rules';
import { fontFamily, Text, windowHeight } from '@/core/ui';
import { UnitCardButton } from '../cards/UnitCardButton';
import { UnitCardFrame } from '../cards/UnitCardFrame';
import { UnitScoreBadge } from '../cards/UnitScoreBadge';
import { fullName } from '../sessions/fullName';
import { useActivityScreen, type UnitCardProps } from '../screen/context';

/** When a task is due, who judges it, and the way to it. */
export function TaskUnitCard({ unit, activity }: UnitCardProps) {
  const language = useLanguage();
  const { onDetailPress } = useActivityScreen();
  const { startDate, endDate, isHtmlContent, task, evaluator, score } = unit;
  const type = task?.type?.name?.trim();
  const isJudged = evaluator && task?.completionType === unitTaskCompletionType.instructor;
  const isOver =
    unit.completionStatus === unitCompletetionTypes.completed || hasActivityEnded(endDate);
  return (
    <UnitCardFrame unit={unit}>
      {startDate && endDate && (
        <>
          <Text style={styles.heading}>
            {isHtmlContent ? language.htmlUnitDate : language.taskDate}
          </Text>
          <Text style={styles.line}>{dateRangeText(startDate, endDate)}</Text>
        </>
      )}
      {type && (
        <Text numberOfLines={2} style={styles.line}>
          {isHtmlContent ? type : `${language.taskType}:${type}`}
        </Text>
      )}
      {isJudged && (
        <Text numberOfLines={2} style={styles.line}>
          {`${language.evaluator}: ${fullName(evaluator)}`}
        </Text>
      )}
      <View style={styles.foot}>
        <UnitScoreBadge unit={{ score: score == null ? null : Math.round(score) }} />
        {activity.isRegistered && (
          <UnitCardButton
            size={isOver ? 'small' : undefined}
            text={isOver ? language.detail : language.startNow}
            onPress={() => onDetailPress(unit)}
          />
        )}
      </View>
    </UnitCardFrame>
  );
}

const styles = StyleSheet.create({
  heading: {
    color: 'white',
    fontFamily: fontFamily.semiBold,
    fontSize: Math.min(windowHeight / 45, 24),
    textAlign: 'center',
  },
  foot: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  line: { color: 'white', fontSize: Math.min(windowHeight / 48, 21), textAlign: 'center' },
});
