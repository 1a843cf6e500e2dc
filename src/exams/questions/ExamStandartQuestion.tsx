/*
 * Fits the shared choice question and its result with lettered marks; without takesMany, a new
 * choice replaces the last.
 */
import { OptionImage } from '@/core/ui/OptionImage';
import type { ExamQuestionProps, ExamResultQuestion } from '../records';
import { ChoiceQuestion, type ChoiceMark } from './ChoiceQuestion';
import { ChoiceResult } from './ChoiceResult';

/**
 * The letter follows from the option's position, not from its code.
 */
const Letter: ChoiceMark = ({ position, isChosen }) => (
  <OptionImage kind="letter" position={position} isActive={isChosen} />
);

export const ExamStandartQuestion = (props: ExamQuestionProps) => (
  <ChoiceQuestion {...props} Mark={Letter} />
);

export const ExamStandartResult = ({ question }: { question: ExamResultQuestion }) => (
  <ChoiceResult question={question} Mark={Letter} />
);
