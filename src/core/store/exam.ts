import type { UnitRecord, UnitRecordId } from '@/net/records';
import { ownerOf, type setLoginInfo } from './loginInfo';
import { sliceReducer, without } from './slice';

/** What somebody has answered, by the kind of question. */
export interface ExamAnswer {
  /** Codes of the chosen options, in the order chosen. */
  chosen?: number[];
  /** Texts of the blanks, by their place; one that was never filled has none. */
  blanks?: (string | undefined)[];
  /** Of an open question. */
  text?: string;
  /** Pairs of a matching question: codes of a left option and the right one that goes with it. */
  pairs?: [left: number, right: number][];
}

/** How far somebody has come in an exam. It changes every second: the questions stand elsewhere. */
export interface StoredExam {
  examCode: number | string;
  /** Seconds. */
  remainingTime: number;
  /** When the server last set the remaining time. Every page counts for itself from there. */
  timeSetAt?: number;
  /** Index of the question shown last, to go on with. */
  lastActiveQuestion: number;
  /** Tells this exam from a later version of it. */
  examInitialData: string;
  /** By question code. */
  answers: Record<string, ExamAnswer>;
  /** Of an exam without a break: the unit's record, which leads back into it. */
  unit?: UnitRecord;
  /** It is being begun: nothing is known of it but its unit. */
  isComing?: true;
  /** What stands in an open dialog: not given yet, and not to be lost. */
  draft?: { question: number; answer: ExamAnswer };
  /** Its user has ended it; it stays until the server has that end, which it may refuse. */
  hasEnded?: true;
}

/** A request that the server hasn't taken yet and that is sent again later. */
export interface ExamRequest {
  url: string;
  /** The body as it was sent. */
  data: string;
  /** Whose it is: nobody else's session sends it. */
  owner?: string;
  /** Of an exam's end: its unit, which tells what the server has. */
  unitId?: UnitRecordId;
}

export interface ExamState {
  /** By exam code. */
  exams: Record<string, StoredExam>;
  /** Newest first. */
  catchedToSend: ExamRequest[];
  /** Exams of those who have signed out, or whose session ended, until they are back. */
  left?: Record<string, ExamState['exams']>;
}

type ExamKey = Pick<StoredExam, 'examCode'>;

export const setExam = (exam: StoredExam) => ({ type: 'SETEXAM', exam }) as const;
/** Changes what is stored of an exam; nothing when it has gone. */
export const changeExam = (exam: ExamKey & Partial<StoredExam>) =>
  ({ type: 'CHANGEEXAM', exam }) as const;
export const setExamAnswer = (
  examCode: ExamKey['examCode'],
  question: number,
  answer: ExamAnswer,
) => ({ type: 'SETEXAMANSWER', examCode, question, answer }) as const;
export const removeExam = (exam: ExamKey) => ({ type: 'REMOVEEXAM', exam }) as const;
export const setCatched = (data: ExamRequest) => ({ type: 'SETCATCHED', data }) as const;
/** Takes the very record that stands in the list. */
export const removeCache = (data: ExamRequest) => ({ type: 'REMOVECACHE', data }) as const;

type Actions = ReturnType<
  | typeof setExam
  | typeof changeExam
  | typeof setExamAnswer
  | typeof removeExam
  | typeof setCatched
  | typeof removeCache
  | typeof setLoginInfo
>;

function change(
  state: ExamState,
  examCode: ExamKey['examCode'],
  how: (exam: StoredExam) => Partial<StoredExam>,
): ExamState {
  const stored = state.exams[examCode];
  if (!stored) return state;
  return { ...state, exams: { ...state.exams, [examCode]: { ...stored, ...how(stored) } } };
}

/** What was answered or never arrived waits for its user; nobody else gets to see it. */
export function examAfterLogout(state: ExamState, owner: string | undefined): ExamState {
  const { exams, catchedToSend, left } = state;
  const isBegun = owner !== undefined && Object.keys(exams).length > 0;
  return { exams: {}, catchedToSend, left: isBegun ? { ...left, [owner]: exams } : left };
}

export const exam = sliceReducer<ExamState, Actions>(
  { exams: {}, catchedToSend: [] },
  {
    SETEXAM: (state, { exam }) => ({
      ...state,
      exams: { ...state.exams, [exam.examCode]: exam },
    }),
    CHANGEEXAM: (state, { exam }) => change(state, exam.examCode, () => exam),
    SETEXAMANSWER: (state, { examCode, question, answer }) =>
      change(state, examCode, ({ answers }) => ({ answers: { ...answers, [question]: answer } })),
    REMOVEEXAM: (state, action) => {
      const exams = without(state.exams, action.exam.examCode);
      return exams === state.exams ? state : { ...state, exams };
    },
    SETLOGIN: (state, { data }) => {
      const owner = data && ownerOf(data);
      const exams = owner && state.left?.[owner];
      return exams ? { ...state, exams, left: without(state.left!, owner) } : state;
    },
    SETCATCHED: (state, { data }) => ({ ...state, catchedToSend: [data, ...state.catchedToSend] }),
    REMOVECACHE: (state, { data }) =>
      state.catchedToSend.includes(data)
        ? { ...state, catchedToSend: state.catchedToSend.filter((request) => request !== data) }
        : state,
  },
);
