import type { SurveyAnswer, SurveyQuestion } from '../../records';

/** What draws the options of a question. */
export interface SurveyQuestionProps {
  question: SurveyQuestion;
  answer: SurveyAnswer;
  /** A second tap takes the answer back. */
  onChoose: (optionCode: number) => void;
  onWrite: (text: string) => void;
}
