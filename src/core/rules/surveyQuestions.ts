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
 * question answered. A question can stand there once for each session: a single rule looks at the
 * first copy, several look at all.
 */
export function surveyQuestionActivePassiveControl(
  rules: readonly ConnectionRule[],
  question: Pick<AnsweredQuestion, 'questionNo'>,
  questions: readonly AnsweredQuestion[],
): boolean {
  const own = rules.filter(({ questionCode }) => questionCode === question.questionNo);
  if (own.length === 0) return true;
  const selections = own.map(({ connectedQuestionCode, connectedOptionCode }) => {
    const copies = questions.filter(({ questionNo }) => questionNo === connectedQuestionCode);
    const read = own.length === 1 ? copies.slice(0, 1) : copies;
    return {
      isAnswered: read.length > 0 && read.every((copy) => copy.selectedOptions.length > 0),
      isChosen: read.some((copy) => copy.selectedOptions.includes(connectedOptionCode)),
    };
  });
  return (
    selections.every(({ isAnswered }) => isAnswered) && selections.some(({ isChosen }) => isChosen)
  );
}

/**
 * The questions without the answers that hang on the selection which the question had before a
 * change, and without those that hang on them in turn. What keeps its answer is the same record.
 */
export function deleteAnswersOfConnectedQuestions<T extends AnsweredQuestion>(
  rules: readonly ConnectionRule[],
  question: Pick<AnsweredQuestion, 'questionNo'>,
  questions: readonly T[],
  selection: readonly Code[],
): readonly T[] {
  if (selection.length !== 1) return questions;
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
  return questions.map((other) =>
    dependent.has(other.questionNo) ? { ...other, selectedOptions: [], userComment: '' } : other,
  );
}

/** What a kind of survey is called; no name for one that the app doesn't know. */
export const surveyTypeConverter = (typeId?: number | null): string =>
  getSurveyTypes().find((kind) => kind.typeId === (typeId ?? undefined))?.name ?? '';
