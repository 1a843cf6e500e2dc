/*
 * Fits the shared choice question and its result with rings as marks, where one option at most is
 * chosen.
 */
import { StyleVariables } from '@/core/ui';
import { Ring } from '@/core/ui/Ring';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { ChoiceQuestion, type ChoiceMark } from './ChoiceQuestion';
import { ChoiceResult } from './ChoiceResult';

const size = StyleVariables.optionImageSize * 1.3;
const Mark: ChoiceMark = ({ isChosen }) => <Ring isChosen={isChosen} size={size} />;

export const ExamTrueFalseQuestion = (props: ExamQuestionProps) => (
  <ChoiceQuestion {...props} Mark={Mark} />
);

/**
 * Only the result needs telling that its options are encoded; the question reads them so anyway.
 */
export const ExamTrueFalseResult = ({ question }: { question: ExamResultQuestion }) => (
  <ChoiceResult question={question} Mark={Mark} hasEncodedOptions />
);
