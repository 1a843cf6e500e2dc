import type { ExamRecord } from '@/net/records';
import type { removeExam } from './exam';
import { sliceReducer, without } from './slice';

/**
 * The exams being taken, by exam code. They may hold megabytes of pictures and are written once: what
 * a closing page still has to write stays small.
 */
export interface ExamQuestionsState {
  exams: Record<string, ExamRecord>;
}

export const setExamQuestions = (examCode: number | string, exam: ExamRecord) =>
  ({ type: 'SETEXAMQUESTIONS', examCode, exam }) as const;

export const examQuestions = sliceReducer<
  ExamQuestionsState,
  ReturnType<typeof setExamQuestions | typeof removeExam>
>(
  { exams: {} },
  {
    SETEXAMQUESTIONS: (state, { examCode, exam }) => ({
      exams: { ...state.exams, [examCode]: exam },
    }),
    // An exam's questions go with what was answered.
    REMOVEEXAM: (state, { exam }) => {
      const exams = without(state.exams, exam.examCode);
      return exams === state.exams ? state : { exams };
    },
  },
);
