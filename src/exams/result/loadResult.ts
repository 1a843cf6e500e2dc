import {
  getQuestionCriteria,
  type ExamCriterion,
  type ExamResultInfo,
  type ExamResultUnit,
} from '@/net/exams';
import { recordsOf } from '@/net/recordsOf';
import type { ExamResultQuestion } from '../records';

export interface Result {
  unit: ExamResultUnit;
  exam: ExamResultInfo;
  /** Those that the exam names. */
  criteria: ExamCriterion[];
  questions: ExamResultQuestion[];
}

export async function loadResult(unitId: number): Promise<Result> {
  const { data } = await getQuestionCriteria(unitId);
  const [exam] = data.exams;
  if (!exam) throw new Error('No exam came');
  const ids = Array.isArray(exam.criteria) ? exam.criteria : [];
  return {
    unit: data.unit ?? {},
    exam,
    criteria: data.questionCriteria.filter(({ id }) => ids.includes(id)),
    questions: (data.questions as unknown as ExamResultQuestion[]).map((question) => ({
      ...question,
      title: String(question.title ?? ''),
      options: recordsOf(question.options).map((option) => ({
        ...option,
        title: String(option.title ?? ''),
      })),
    })),
  };
}
