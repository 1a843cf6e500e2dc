import { getSurveyTypes } from '../enumerations';

type Code = number | string;

/** A question that shows only when an option of another is chosen. */
export interface ConnectionRule {
  questionCode: Code;
  connectedQuestionCode: Code;
  connectedOptionCode: Code;
}

export interface AnsweredQuestion {
  questionNo: Code;
  selectedOptions: Code[];
  userComment?: string | null;
}

/**
 * Whether the question is shown. Several rules are alternatives, but each of them needs its
 * question answered.
 */
export function surveyQuestionActivePassiveControl(
  rules: readonly ConnectionRule[],
  question: Pick<AnsweredQuestion, 'questionNo'>,
  questions: readonly AnsweredQuestion[],
): boolean {
  const own = rules.filter(({ questionCode }) => questionCode === question.questionNo);
  if (own.length === 0) return true;
  const selections = own.map(({ connectedQuestionCode, connectedOptionCode }) => {
    const connected = questions.find(({ questionNo }) => questionNo === connectedQuestionCode);
    const selected = connected?.selectedOptions ?? [];
    return { isAnswered: selected.length > 0, isChosen: selected.includes(connectedOptionCode) };
  });
  return (
    selections.every(({ isAnswered }) => isAnswered) && selections.some(({ isChosen }) => isChosen)
  );
}

/**
 * Empties the answers that hang on the selection which the question had before a change, and on
 * those in turn. Changes the questions in place: the survey's screens share them.
 */
export function deleteAnswersOfConnectedQuestions(
  rules: readonly ConnectionRule[],
  question: Pick<AnsweredQuestion, 'questionNo'>,
  questions: readonly AnsweredQuestion[],
  selection: readonly Code[],
): void {
  if (selection.length !== 1) return;
  // A set also walks what is added on the way, and each code once: rules may run in a circle.
  const dependent = new Set(
    rules
      .filter(
        ({ connectedQuestionCode, connectedOptionCode }) =>
          connectedQuestionCode === question.questionNo && connectedOptionCode === selection[0],
      )
      .map(({ questionCode }) => questionCode),
  );
  for (const code of dependent)
    for (const rule of rules)
      if (rule.connectedQuestionCode === code) dependent.add(rule.questionCode);
  for (const other of questions) {
    if (!dependent.has(other.questionNo)) continue;
    other.selectedOptions = [];
    other.userComment = '';
  }
}

/** What a kind of survey is called; no name for one that the app doesn't know. */
export const surveyTypeConverter = (typeId?: number | null): string =>
  getSurveyTypes().find((kind) => kind.typeId === (typeId ?? undefined))?.name ?? '';
