import { getQuestionCriteria } from '@/net/exams';
import type {
  ExamCriterion,
  ExamResultInfo,
  ExamResultQuestion,
  ExamResultUnit,
} from '@/net/records';

export interface Result {
  unit: ExamResultUnit;
  exam: ExamResultInfo;
  /** Those that the exam names. */
  criteria: ExamCriterion[];
  questions: ExamResultQuestion[];
}

export async function loadResult(unitId: number): Promise<Result> {
  const { data } = await getQuestionCriteria(unitId);
  const { unit, questionCriteria, questions } = data;
  const [exam] = data.exams;
  if (!exam) throw new Error('No exam came');
  const criteria = questionCriteria.filter(({ id }) => exam.criteria.includes(id));
  return { unit, exam, criteria, questions };
}
