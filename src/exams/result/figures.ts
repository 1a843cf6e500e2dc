import { convertAchievedPoint, getPercentagePositionIsEnd } from '@/core/text';
import type { ExamCriterion } from '@/net/records';

/** How many answers were right, wrong, left out, and none of these. */
export function countAnswers(criteria: readonly ExamCriterion[]) {
  const sum = (field: 'numOfTotal' | 'numOfCorrect' | 'numOfWrong' | 'numOfEmpty') =>
    criteria.reduce((total, criterion) => total + criterion[field], 0);
  const [correct, wrong, empty] = [sum('numOfCorrect'), sum('numOfWrong'), sum('numOfEmpty')];
  return { correct, wrong, empty, other: sum('numOfTotal') - correct - wrong - empty };
}

const pointsOf = (value: number) => (Number.isFinite(value) ? convertAchievedPoint(value, 2) : 0);

export function criterionFigures({ numOfTotal, criterionScore, userScore }: ExamCriterion) {
  const share = pointsOf((userScore / criterionScore) * 100);
  return {
    average: pointsOf(criterionScore / numOfTotal),
    whole: pointsOf(criterionScore),
    reached: pointsOf(userScore),
    share: getPercentagePositionIsEnd() ? `${share}%` : `%${share}`,
  };
}
