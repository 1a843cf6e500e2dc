/** The servers' numbers of the kinds of questions. */
const kinds = { choice: 0, several: 1, yesNo: 2, scale: 3, list: 4, text: 5, grid: 6 } as const;

/** Questions that belong together. */
export interface Group {
  name: string;
  /** Answered for every session, which is named by its number, its place or its instructors. */
  perSession?: 'number' | 'place' | 'instructors';
}

export interface Question {
  kind: keyof typeof kinds;
  /** HTML or not. */
  text: string;
  /** An empty one takes an answer of the user's own. */
  options?: string[];
  /** What the ends of a scale mean. */
  ends?: [string, string];
  isCompulsory?: boolean;
  /** The text above the rows of a grid. */
  grid?: string;
  group?: Group;
  /** Shown for these answers only: numbers of a question and of its option, from 1. */
  shownFor?: [question: number, option: number][];
}

export interface Survey {
  id: number;
  title: string;
  /** -1 participation, 0 information, 1 and 2 evaluation, 3 and 4 behaviour. */
  type: -1 | 0 | 1 | 2 | 3 | 4;
  /** 0 one list, 1 a page for each group, 2 a page for each question. */
  shape?: 0 | 1 | 2;
  questions: Question[];
  /** The activity that it is about. */
  activityID?: number;
  isCompulsory?: boolean;
  /** A colleague is its subject: a manager answers it. */
  isAboutColleague?: boolean;
  hasSessions?: boolean;
  hidesNumbers?: boolean;
  cover?: string;
  description?: string;
  /** Shown when it has been answered. */
  closing?: string;
  /** Offered by its activity or at the start, not by the list. */
  isUnlisted?: boolean;
  /** Everybody has answered it before, with the first option of each question. */
  isAnswered?: boolean;
}

export const codeOf = (survey: Survey, question: number) => survey.id * 100 + question;
export const optionCodeOf = (survey: Survey, question: number, option: number) =>
  codeOf(survey, question) * 10 + option;

const sessionNames = { number: -1, place: 0, instructors: 1 };

/** A row for each option, as the servers send a survey. */
export function rowsOf(survey: Survey) {
  const groups = [...new Set(survey.questions.map(({ group }) => group?.name))];
  return survey.questions.flatMap((question, index) => {
    const { kind, text, options = [''], ends, isCompulsory = false, grid = '', group } = question;
    return options.map((optionText, place) => ({
      id: codeOf(survey, index + 1),
      type: kinds[kind],
      isCompulsory,
      questionText: text,
      surveyQuestionOrder: index + 1,
      gridMetinMetni: grid,
      groupCode: group ? groups.indexOf(group.name) + 1 : -1,
      groupType: group ? 1 : 0,
      groupName: group?.name ?? '',
      groupRepetitionStatus: group?.perSession ? 1 : 0,
      sessionInfo: group?.perSession ? sessionNames[group.perSession] : -1,
      optionCode: optionCodeOf(survey, index + 1, place + 1),
      optionText,
      optionOrder: optionText || kind === 'text' ? place + 1 : -1,
      optionExplanation:
        (place === 0 ? ends?.[0] : place === options.length - 1 && ends?.[1]) || '',
    }));
  });
}

export const rulesOf = (survey: Survey) =>
  survey.questions.flatMap(({ shownFor = [] }, index) =>
    shownFor.map(([question, option]) => ({
      questionCode: codeOf(survey, index + 1),
      connectedQuestionCode: codeOf(survey, question),
      connectedOptionCode: optionCodeOf(survey, question, option),
    })),
  );
