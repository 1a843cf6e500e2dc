import { examQuestionTypes as types } from '@/core/enumerations';
import type { ExamAnswer, ExamQuestion } from '../records';

type Answers = Readonly<Record<string, ExamAnswer>>;

/** A typed mark must not be taken for one that parts the answers. Stored gaps come back as null. */
const typed = (text?: string | null) => (text ?? '').replace(/<(?=(?:dis|ic|es)>)/g, '< ');

/** Each entry follows an "<ic>"; undefined for a kind that isn't sent. */
function entriesOf({ questionType, options }: ExamQuestion, answer: ExamAnswer) {
  switch (questionType) {
    case types.standart:
    case types.trueFalse:
    case types.multiChoice:
      return answer.chosen ?? [];
    case types.classic:
      return answer.text ? [`${options[0]?.blankCode}<es>${typed(answer.text)}`] : [];
    case types.gapFilling:
      return options.map(
        ({ blankCode }, place) => `${blankCode}<es>${typed(answer.blanks?.[place])}`,
      );
    case types.matching:
      return options.flatMap(({ optionCode }) =>
        (answer.pairs ?? [])
          .filter(([left]) => left === optionCode)
          .map(([left, right]) => `${left}<es>${right}`),
      );
    default:
      return undefined;
  }
}

/** All answers as the server reads them. */
export const getTotalAnswerString = (
  questions: readonly ExamQuestion[],
  answers: Answers,
): string =>
  questions
    .map((question) => {
      const entries = entriesOf(question, answers[question.questionCode] ?? {});
      return entries && `${[question.questionCode, ...entries].join('<ic>')}<dis>`;
    })
    .join('');
