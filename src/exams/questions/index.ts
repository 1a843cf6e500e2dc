import type { ComponentType } from 'react';
import {
  examQuestionTypes as types,
  examResultQuestionTypes as resultTypes,
  type ExamQuestionTypes,
  type ExamResultQuestionTypes,
} from '@/core/enumerations';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';

const Coming = () => null;

/** What draws a question of each type for somebody who takes the exam. */
export const examQuestions: Record<ExamQuestionTypes, ComponentType<ExamQuestionProps>> = {
  [types.standart]: Coming,
  [types.trueFalse]: Coming,
  [types.multiChoice]: Coming,
  [types.matching]: Coming,
  [types.gapFilling]: Coming,
  [types.classic]: Coming,
};

/** The same in a result, which numbers the types otherwise; it draws matching questions itself. */
export const resultQuestions: Record<
  Exclude<ExamResultQuestionTypes, typeof resultTypes.matching>,
  ComponentType<{ question: ExamResultQuestion }>
> = {
  [resultTypes.standart]: Coming,
  [resultTypes.trueFalse]: Coming,
  [resultTypes.multiChoice]: Coming,
  [resultTypes.gapFilling]: Coming,
  [resultTypes.classic]: Coming,
};
