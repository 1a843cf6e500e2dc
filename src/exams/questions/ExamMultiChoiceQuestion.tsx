/*
 * Fits the shared choice question and its result with check boxes, and lets several options be
 * chosen.
 */
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { CheckBox } from '@/core/ui/CheckBox';
import { ChoiceQuestion, type ChoiceMark } from './ChoiceQuestion';
import { ChoiceResult } from './ChoiceResult';

/**
 * Defined once outside the components: a new function in each render would mount every box anew.
 */
const Box: ChoiceMark = ({ isChosen }) => <CheckBox isTicked={isChosen} />;

export const ExamMultiChoiceQuestion = (props: ExamQuestionProps) => (
  <ChoiceQuestion {...props} Mark={Box} takesMany />
);

export const ExamMultiChoiceResult = ({ question }: { question: ExamResultQuestion }) => (
  <ChoiceResult question={question} Mark={Box} takesMany />
);
