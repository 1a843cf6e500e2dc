import { sliceReducer, without } from './slice';

/** The exam being taken. */
export interface StoredExam {
  examCode: number | string;
  [field: string]: unknown;
}
/** A request that failed for want of a network and is sent again later. */
export interface ExamRequest {
  url: string;
  /** The body as it was sent. */
  data: string;
  /** Whose it is: nobody else's session sends it. */
  owner?: string;
  [setting: string]: unknown;
}

export interface ExamState {
  /** By exam code. */
  exams: Record<string, StoredExam>;
  /** Newest first. */
  catchedToSend: ExamRequest[];
}

export const setExam = (exam: StoredExam) => ({ type: 'SETEXAM', exam }) as const;
export const removeExam = (exam: Pick<StoredExam, 'examCode'>) =>
  ({ type: 'REMOVEEXAM', exam }) as const;
export const setCatched = (data: ExamRequest) => ({ type: 'SETCATCHED', data }) as const;
/** Takes the very record that stands in the list. */
export const removeCache = (data: ExamRequest) => ({ type: 'REMOVECACHE', data }) as const;

type Actions = ReturnType<
  typeof setExam | typeof removeExam | typeof setCatched | typeof removeCache
>;

export const exam = sliceReducer<ExamState, Actions>(
  { exams: {}, catchedToSend: [] },
  {
    SETEXAM: (state, action) => ({
      ...state,
      exams: { ...state.exams, [action.exam.examCode]: action.exam },
    }),
    REMOVEEXAM: (state, action) => {
      const exams = without(state.exams, action.exam.examCode);
      return exams === state.exams ? state : { ...state, exams };
    },
    SETCATCHED: (state, { data }) => ({ ...state, catchedToSend: [data, ...state.catchedToSend] }),
    REMOVECACHE: (state, { data }) =>
      state.catchedToSend.includes(data)
        ? { ...state, catchedToSend: state.catchedToSend.filter((request) => request !== data) }
        : state,
  },
);
