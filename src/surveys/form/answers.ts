import { surveyQuestionTypes as types } from '@/core/enumerations';
import {
  deleteAnswersOfConnectedQuestions,
  surveyQuestionActivePassiveControl,
  type ConnectionRule,
} from '@/core/rules/surveyQuestions';
import type { SurveyAnswer, SurveyOption, SurveyQuestion, SurveyRecord } from '../records';

export interface FormAnswer extends SurveyAnswer {
  questionNo: number;
}

/** Of each question of the form, in their order. */
export interface FormState {
  answers: readonly FormAnswer[];
  isShown: readonly boolean[];
}

type Rules = readonly ConnectionRule[];

/** An option that is no longer offered is no answer. */
export function storedAnswers(
  questions: readonly SurveyQuestion[],
  { userOptionAnswers, userCommentAnswers }: Omit<SurveyRecord, 'survey'>,
): FormAnswer[] {
  return questions.map(({ questionNo, answers }) => ({
    questionNo,
    selectedOptions: userOptionAnswers
      .filter(({ id }) => id === questionNo)
      .map(({ opitonCode }) => opitonCode)
      .filter((chosen) => answers.some(({ optionCode }) => optionCode === chosen)),
    userComment: userCommentAnswers.findLast(({ id }) => id === questionNo)?.comment ?? '',
  }));
}

const isEmpty = ({ selectedOptions, userComment }: SurveyAnswer) =>
  selectedOptions.length === 0 && userComment === '';

/** Hides what its rules hide; a hidden question loses its answer, which can hide others. */
export function settle(rules: Rules, answers: readonly FormAnswer[]): FormState {
  const isShown = answers.map((answer) =>
    surveyQuestionActivePassiveControl(rules, answer, answers),
  );
  if (answers.every((answer, place) => isShown[place] || isEmpty(answer)))
    return { answers, isShown };
  const left = answers.map((answer, place) =>
    isShown[place] || isEmpty(answer)
      ? answer
      : { ...answer, selectedOptions: [], userComment: '' },
  );
  return settle(rules, left);
}

/** An option without a text lets the user write one. */
export const isFreeAnswer = ({ questionType }: SurveyQuestion, option?: SurveyOption): boolean =>
  (questionType === types.standard || questionType === types.multichoice) &&
  option?.optionText === '';

function emptiesText(question: SurveyQuestion, optionCode: number): boolean {
  const option = question.answers.find((each) => each.optionCode === optionCode);
  return question.questionType === types.standard || isFreeAnswer(question, option);
}

/** The answers after a tap on an option; a second tap takes it back. */
export function choose(
  rules: Rules,
  answers: readonly FormAnswer[],
  place: number,
  question: SurveyQuestion,
  optionCode: number,
): FormState {
  const before = answers[place]!;
  const { selectedOptions } = before;
  const takesMany = question.questionType === types.multichoice;
  const others = takesMany ? selectedOptions.filter((code) => code !== optionCode) : [];
  const after = {
    ...before,
    selectedOptions: selectedOptions.includes(optionCode) ? others : [...others, optionCode],
    userComment: emptiesText(question, optionCode) ? '' : before.userComment,
  };
  const isChosenElsewhere = answers.some(
    (answer, index) =>
      index !== place &&
      answer.questionNo === question.questionNo &&
      answer.selectedOptions.some((code) => selectedOptions.includes(code)),
  );
  // What is still chosen, beside it or for another session, keeps what hangs on it.
  const left =
    takesMany || isChosenElsewhere
      ? answers
      : deleteAnswersOfConnectedQuestions(rules, question, answers, selectedOptions);
  return settle(
    rules,
    left.map((answer, index) => (index === place ? after : answer)),
  );
}
