/*
 * The three tabs of an exam's result, each drawn from the same loaded result as rows of label and
 * value. The first joins the unit's points with answer counts over all criteria, the second
 * repeats such figures for each criterion, and the third shows what the exam itself lays down.
 * Counting and dividing are left to the functions from figures.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { convertAchievedPoint, getTextFromMinute, towardsEnd } from '@/core/text';
import { fontFamily, sized, Text, useThemeColors } from '@/core/ui';
import type { ExamCriterion } from '@/net/records';
import { ValueRow } from '@/core/ui/ValueRow';
import { countAnswers, criterionFigures } from './figures';
import type { Result } from './loadResult';

interface Props {
  result: Result;
}

/**
 * The points come from the unit, but the answer counts are summed from the criteria, so they cover
 * just the criteria in the result.
 */
export function GeneralResult({ result: { unit, criteria } }: Props) {
  const language = useLanguage();
  const { correct, wrong, empty, other } = countAnswers(criteria);
  return (
    <>
      <ValueRow label={language.point} value={convertAchievedPoint(unit.score)} />
      <ValueRow label={language.correctAnswer} value={correct} />
      <ValueRow label={language.wrongAnswer} value={wrong} />
      <ValueRow label={language.emptyAnswer} value={empty} />
      <ValueRow label={language.other} value={other} />
      <ValueRow label={language.highestPoint} value={convertAchievedPoint(unit.totalMaxPoint)} />
      <ValueRow label={language.lowestPoint} value={convertAchievedPoint(unit.totalMinPoint)} />
      <ValueRow label={language.avaragePoint} value={convertAchievedPoint(unit.averagePoint)} />
    </>
  );
}

/**
 * One block for each criterion, in the order of the result; with no criteria the tab is empty.
 */
export const CriteriaResult = ({ result: { criteria } }: Props) => (
  <View style={styles.criteria}>
    {criteria.map((criterion) => (
      <Criterion key={criterion.id} criterion={criterion} />
    ))}
  </View>
);

/**
 * Works out the figures of a single criterion. Names that are missing are dropped before joining,
 * so a department "Academy" and a subject "Safety" alone give "Academy / Safety" without stray
 * slashes.
 */
function Criterion({ criterion }: { criterion: ExamCriterion }) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const { departmentName, courseName, subject, targetAudience, numOfTotal } = criterion;
  // These words are joined into one label as correct, wrong, empty, other. The values beside it
  // come from Object.values, so they line up only while countAnswers creates its fields in that
  // same order. For 4 questions with 1 correct and 2 wrong the row reads 1 / 2 / 0 / 1.
  const { correct, wrong, emptyAnswer, other } = language;
  // Average and share are already guarded against zero totals there, so they can be drawn as they
  // are.
  const { average, whole, reached, share } = criterionFigures(criterion);
  return (
    <View>
      <Text accessibilityRole="header" style={[styles.heading, { color }]}>
        {[departmentName, courseName, subject, targetAudience].filter(Boolean).join(' / ')}
      </Text>
      <ValueRow label={language.numberOfQuestions} value={numOfTotal} />
      <ValueRow label={language.avarageQuestionPoint} value={average} />
      <ValueRow
        label={[correct, wrong, emptyAnswer, other].join(' / ')}
        value={towardsEnd + Object.values(countAnswers([criterion])).join(' / ')}
      />
      <ValueRow label={language.totalCriteriaPoint} value={whole} />
      <ValueRow label={language.userPoint} value={reached} />
      <ValueRow label={language.percantageOfSuccess} value={share} />
    </View>
  );
}

/**
 * The number of questions is the one the exam states, not a count of the questions that came with
 * the result. A duration of 90 minutes reads "1 h 30 min"; trimming removes spaces at the ends of
 * that text.
 */
export function AboutExam({ result: { exam } }: Props) {
  const { examDuration, numOfQuestions, pointToPass } = useLanguage();
  return (
    <>
      <ValueRow
        icon={require('@assets/images/clockIcon.png')}
        label={examDuration}
        value={getTextFromMinute(exam.duration).trim()}
      />
      <ValueRow
        icon={require('@assets/images/questionIcon.png')}
        label={numOfQuestions}
        value={exam.numberOfQuestions}
      />
      <ValueRow
        icon={require('@assets/images/flagIcon.png')}
        label={pointToPass}
        value={exam.minPoint}
      />
    </>
  );
}

/**
 * The gap separates the blocks of criteria, which have no border or line between them.
 */
const styles = StyleSheet.create({
  criteria: { gap: 32, paddingTop: 20 },
  heading: { fontFamily: fontFamily.bold, fontSize: sized(16), marginHorizontal: 20 },
});
