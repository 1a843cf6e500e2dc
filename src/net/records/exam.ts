import * as v from 'valibot';
import type {
  ExamQuestionTypes,
  ExamResultQuestionTypes,
  UnitCompletetionTypes,
  UnitSuccessStatusTypes,
} from '@/core/enumerations';
import {
  always,
  code,
  flag,
  list,
  needed,
  number,
  or,
  record,
  text,
  within,
  type RecordOf,
  type Schema,
} from '../schema';

/** Whole ones. */
const seconds: Schema<number> = v.pipe(or(number, 0), v.transform(Math.trunc));

/** What there is to know before an exam. */
export const examSummary = record({
  /** The whole time. */
  startTime: seconds,
  remainingTime: seconds,
  questionCount: or(number, 0),
  /** HTML. */
  examInstruction: or(text, ''),
  /** Must be taken without a break. */
  examDiscontinue: or(flag, false),
});
export type ExamSummary = RecordOf<typeof examSummary>;

const examTopic = record({
  /** HTML or not. */
  topicText: or(text, ''),
});

/** Stays in its place whatever it lacks: blanks and pairs are told by theirs. */
const examOption = record({
  optionCode: or(number, 0),
  /** HTML. */
  optionText: or(text, ''),
  /** Where an answer to an open question, or to a blank, goes. */
  blankCode: number,
  questionCode: number,
});
export type ExamOption = RecordOf<typeof examOption>;

export const examQuestion = record({
  questionCode: needed(number),
  questionType: or(code<ExamQuestionTypes>(), 0),
  /** HTML; each "#[]" is a blank. */
  questionText: or(text, ''),
  questionTopics: list(examTopic),
  options: list(examOption),
});
export type ExamQuestion = RecordOf<typeof examQuestion>;

/** An exam being taken. */
export const examRecord = record({
  examCode: or(number, 0),
  activityCode: or(number, 0),
  /** The whole time. */
  startTime: seconds,
  remainingTime: seconds,
  /** Back to earlier questions, and to the list of them. */
  canUserGoBack: flag,
  /** Must be taken without a break. */
  examDiscontinue: flag,
  isCopyPasteAllowed: flag,
  questions: list(examQuestion),
});
export type ExamRecord = RecordOf<typeof examRecord>;

/** What an exam was about, and how the user did in it. */
export const examCriterion = record({
  id: needed(number),
  departmentName: text,
  courseName: text,
  subject: text,
  targetAudience: text,
  numOfTotal: or(number, 0),
  numOfCorrect: or(number, 0),
  numOfWrong: or(number, 0),
  numOfEmpty: or(number, 0),
  /** What its questions are worth. */
  criterionScore: or(number, 0),
  userScore: or(number, 0),
});
export type ExamCriterion = RecordOf<typeof examCriterion>;

const examResultInfo = record({
  /** Ids of the criteria that belong to it. */
  criteria: list(needed(number)),
  title: text,
  /** Minutes. */
  duration: or(number, 0),
  numberOfQuestions: number,
  minPoint: number,
});
export type ExamResultInfo = RecordOf<typeof examResultInfo>;

/** A finished unit, with what everybody reached in it. */
const examResultUnit = record({
  score: number,
  successStatus: code<UnitSuccessStatusTypes>(),
  completionStatus: code<UnitCompletetionTypes>(),
  totalMaxPoint: number,
  totalMinPoint: number,
  averagePoint: number,
});
export type ExamResultUnit = RecordOf<typeof examResultUnit>;

/** One option of a question in the result of an exam. */
const examResultOption = record({
  id: or(number, 0),
  /** HTML. */
  title: or(text, ''),
  isCorrect: flag,
  /** Matching, left items: the right item that belongs to it. */
  matchWithOption: number,
  /** What the user answered here; absent where there is no answer. */
  input: within(
    record({
      isChecked: flag,
      /** Plain text, of a blank or an open question. */
      userAnswer: text,
      matchWithOption: number,
    }),
  ),
});
export type ExamResultOption = RecordOf<typeof examResultOption>;

/** A question as the server graded it. */
export const examResultQuestion = record({
  id: needed(number),
  /** The number shown to the user. */
  order: number,
  type: or(code<ExamResultQuestionTypes>(), 1),
  /** One of `examSuccessStatus`; with any other value the points stand in its place. */
  status: number,
  score: within(record({ score: needed(number), outOf: needed(number) })),
  /** HTML; in a gap-filling question each blank stands as "#[" option id "]". */
  title: or(text, ''),
  options: list(examResultOption),
});
export type ExamResultQuestion = RecordOf<typeof examResultQuestion>;

export const unitResult = record({
  questionCriteria: list(examCriterion),
  /** Only the first one counts. */
  exams: list(examResultInfo),
  unit: always(examResultUnit),
  questions: list(examResultQuestion),
});
export type UnitResult = RecordOf<typeof unitResult>;
