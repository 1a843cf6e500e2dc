import type { Person } from '../company/people';
import type { World } from '../world';
import { codeOf, optionCodeOf, rowsOf, type Survey } from './model';
import { sessionCount } from './sessions';

/** An answered question, with the fields in which the app sends it. */
export interface Answer {
  questionNo: number;
  questionType: number | string;
  isRequired: boolean;
  selectedOptions: number[];
  userComment: string;
  questionGrup: number;
  sessionID: number;
  questionOrder: number;
  opOther: boolean;
}

/** A survey that somebody has sent off. */
export interface SentSurvey {
  userID: number;
  surveyID: number;
  /** What came beside the answers. */
  survey: Record<string, unknown>;
  questions: Answer[];
}

const fields =
  'questionNo questionType isRequired selectedOptions userComment questionGrup sessionID questionOrder opOther';

/** What is wrong with an answer; nothing when it can be kept. */
function faultOf(survey: Survey, answer: Answer): string | undefined {
  const { questionNo, selectedOptions, userComment, sessionID, opOther } = answer;
  const rows = rowsOf(survey).filter(({ id }) => id === questionNo);
  const [row] = rows;
  if (!row) return `There is no question ${questionNo}.`;
  if (Object.keys(answer).join(' ') !== fields) return 'An answer has other fields.';
  const codes = rows.map(({ optionCode }) => optionCode);
  if (!selectedOptions.every((code) => codes.includes(code)))
    return `Question ${questionNo} has no such option.`;
  if (selectedOptions.length > 1 && row.type !== 1)
    return `Question ${questionNo} takes one option.`;
  const isRepeated = row.groupRepetitionStatus === 1;
  if (isRepeated ? sessionID < 1 || sessionID > sessionCount : sessionID !== -1)
    return `Question ${questionNo} has no session ${sessionID}.`;
  if (opOther !== (row.type !== 5 && userComment !== ''))
    return `Question ${questionNo} marks its text wrongly.`;
  return undefined;
}

export const faultIn = (survey: Survey, answers: unknown): string | undefined =>
  Array.isArray(answers)
    ? (answers as Answer[]).map((answer) => faultOf(survey, answer)).find(Boolean)
    : 'There are no answers.';

const sentBy = ({ sentSurveys }: World, { userID }: Person, { id }: Survey) =>
  sentSurveys.findLast((sent) => sent.userID === userID && sent.surveyID === id);

export const hasAnswered = (world: World, person: Person, survey: Survey): boolean =>
  Boolean(survey.isAnswered || sentBy(world, person, survey));

/** As the survey brings them back; of a question for several sessions those of the first. */
export function storedAnswers(world: World, person: Person, survey: Survey) {
  const sent = sentBy(world, person, survey)?.questions.filter(({ sessionID }) => sessionID < 2);
  if (!sent)
    return {
      userOptionAnswers: survey.isAnswered
        ? [{ id: codeOf(survey, 1), opitonCode: optionCodeOf(survey, 1, 1) }]
        : [],
      userCommentAnswers: [],
    };
  return {
    userOptionAnswers: sent.flatMap(({ questionNo: id, selectedOptions }) =>
      selectedOptions.map((opitonCode) => ({ id, opitonCode })),
    ),
    userCommentAnswers: sent
      .filter(({ userComment }) => userComment)
      .map(({ questionNo: id, userComment: comment }) => ({ id, comment })),
  };
}
