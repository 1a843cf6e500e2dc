import type { ComponentType } from 'react';
import {
  examQuestionTypes as types,
  examResultQuestionTypes as resultTypes,
  type ExamQuestionTypes,
  type ExamResultQuestionTypes,
} from '@/core/enumerations';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { ExamClassicQuestion, ExamClassicResult } from './ExamClassicQuestion';
import { ExamGapFillingQuestion, ExamGapFillingResult } from './ExamGapFillingQuestion';
import { ExamMatchingQuestion } from './ExamMatchingQuestion';
import { ExamMultiChoiceQuestion, ExamMultiChoiceResult } from './ExamMultiChoiceQuestion';
import { ExamStandartQuestion, ExamStandartResult } from './ExamStandartQuestion';
import { ExamTrueFalseQuestion, ExamTrueFalseResult } from './ExamTrueFalseQuestion';

/** What draws a question of each type for somebody who takes the exam. */
export const examQuestions: Record<ExamQuestionTypes, ComponentType<ExamQuestionProps>> = {
  [types.standart]: ExamStandartQuestion,
  [types.trueFalse]: ExamTrueFalseQuestion,
  [types.multiChoice]: ExamMultiChoiceQuestion,
  [types.matching]: ExamMatchingQuestion,
  [types.gapFilling]: ExamGapFillingQuestion,
  [types.classic]: ExamClassicQuestion,
};

/** The same in a result, which numbers the types otherwise; it draws matching questions itself. */
export const resultQuestions: Record<
  Exclude<ExamResultQuestionTypes, typeof resultTypes.matching>,
  ComponentType<{ question: ExamResultQuestion }>
> = {
  [resultTypes.standart]: ExamStandartResult,
  [resultTypes.trueFalse]: ExamTrueFalseResult,
  [resultTypes.multiChoice]: ExamMultiChoiceResult,
  [resultTypes.gapFilling]: ExamGapFillingResult,
  [resultTypes.classic]: ExamClassicResult,
};
