import type { ValueOf } from './valueOf';

/** Kinds of questions in a running exam; results number them otherwise. */
export const examQuestionTypes = {
  standart: 0,
  multiChoice: 1,
  matching: 2,
  gapFilling: 3,
  classic: 4,
  trueFalse: 5,
} as const;
export type ExamQuestionTypes = ValueOf<typeof examQuestionTypes>;

export const examResultQuestionTypes = {
  standart: 1,
  trueFalse: 2,
  multiChoice: 3,
  matching: 4,
  classic: 5,
  gapFilling: 6,
} as const;
export type ExamResultQuestionTypes = ValueOf<typeof examResultQuestionTypes>;

export const examSuccessStatus = {
  wrong: 0,
  correct: 1,
  empty: 2,
} as const;

/** What the log of an exam tells about the user. */
export const examLogTypes = {
  /** An action inside the exam. */
  logType_SinavIciIslem: 0,
  /** A question was viewed. */
  logType_SoruGoruntuleme: 1,
  /** An answer was cleared. */
  logType_SoruCevapTemizleme: 2,
  /** An answer was chosen. */
  logType_SoruCevapSecmeIslemi: 3,
  /** A fill-in answer was cleared. */
  logType_DoldurmaliSoruCevapTemizleme: 4,
  /** A fill-in answer was chosen. */
  logType_DoldurmaliSoruCevapSecmeIslemi: 5,
  /** An action on the question list. */
  logType_SoruListesiIslemi: 6,
  /** An action on the calculator. */
  logType_HesapMakinesiIslemi: 7,
  /** The exam was finished. */
  logType_SinavBitirmeIslemi: 8,
  /** A security block. */
  logType_GuvenlikEngellemesi: 9,
} as const;

export const surveyQuestionTypes = {
  standard: 0,
  multichoice: 1,
  trueFalse: 2,
  fiveScale: 3,
  dropdown: 4,
  classic: 5,
  grid: 6,
} as const;
export type SurveyQuestionTypes = ValueOf<typeof surveyQuestionTypes>;
