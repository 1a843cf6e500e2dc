import { StyleSheet, View } from 'react-native';
import { unitCompletetionTypes, unitTaskCompletionType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { hasActivityEnded, dateRangeText } from '@/core/rules';
import { fullName } from '@/core/text';
import { CardText } from '../cards/CardText';
import { UnitCardButton } from '../cards/UnitCardButton';
import { UnitCardFrame } from '../cards/UnitCardFrame';
import { UnitScoreBadge } from '../cards/UnitScoreBadge';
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
          <CardText isHeading>{isHtmlContent ? language.htmlUnitDate : language.taskDate}</CardText>
          <CardText>{dateRangeText(startDate, endDate)}</CardText>
        </>
      )}
      {type && (
        <CardText numberOfLines={2}>
          {isHtmlContent ? type : `${language.taskType}: ${type}`}
        </CardText>
      )}
      {isJudged && (
        <CardText numberOfLines={2}>{`${language.evaluator}: ${fullName(evaluator)}`}</CardText>
      )}
      <View style={styles.foot}>
        <UnitScoreBadge unit={{ score: score === undefined ? score : Math.round(score) }} />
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
  foot: { alignItems: 'center', flexDirection: 'row', gap: 10 },
});
