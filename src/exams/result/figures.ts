import { convertAchievedPoint, getPercentagePositionIsEnd } from '@/core/text';
import type { ExamCriterion } from '@/net/exams';

const numberOf = (value: unknown): number => Number(value) || 0;

/** How many answers were right, wrong, left out, and none of these. */
export function countAnswers(criteria: readonly ExamCriterion[]) {
  const sum = (field: 'numOfTotal' | 'numOfCorrect' | 'numOfWrong' | 'numOfEmpty') =>
    criteria.reduce((total, criterion) => total + numberOf(criterion[field]), 0);
  const [correct, wrong, empty] = [sum('numOfCorrect'), sum('numOfWrong'), sum('numOfEmpty')];
  return { correct, wrong, empty, other: sum('numOfTotal') - correct - wrong - empty };
}

const pointsOf = (value: number) => (Number.isFinite(value) ? convertAchievedPoint(value, 2) : 0);

export function criterionFigures({ numOfTotal, criterionScore, userScore }: ExamCriterion) {
  const [whole, reached] = [numberOf(criterionScore), numberOf(userScore)];
  const share = pointsOf((reached / whole) * 100);
  return {
    average: pointsOf(whole / numberOf(numOfTotal)),
    whole: pointsOf(whole),
    reached: pointsOf(reached),
    share: getPercentagePositionIsEnd() ? `${share}%` : `%${share}`,
  };
}
