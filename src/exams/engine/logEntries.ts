/*
 * Builds the records of what a user does in an exam as plain LogEntry objects, and turns each into
 * one line of text. The makers of entries know nothing of time: createLogData adds the moment and
 * the client. The state entries form one chain across several functions: openingEntries goes from
 * s0 by way of s11 and s3 to s8, finishDialogEntry from s8 to s7, and finishEntries from s7 to s9.
 * Whoever changes a step in one has to keep the next one's start in line with it.
 */
import { Platform } from 'react-native';
import {
  examLogTypes,
  examQuestionTypes as types,
  examResultQuestionTypes as codes,
} from '@/core/enumerations';
import { ownBrowserType } from '@/net/exams';
import { appVersion } from '@/platform/appInfo';
import type { ExamAnswer, ExamQuestion, ExamRecord } from '../records';

/** What a record of the log tells, but for when. */
export interface LogEntry {
  type: number;
  source: string | number;
  from: string | number;
  to: string | number;
  detail?: string;
}

/** When something happened: seconds used and left, and the device's own clock. */
interface LogMoment {
  elapsed: number;
  remaining: number;
  userTime: number;
}

const client = () => `${ownBrowserType()} VER:${appVersion} OS:${Platform.Version ?? ''}`;

/**
 * Fields are told apart by position alone, and their order isn't that of the parameters: elapsed
 * comes second, remaining after userTime. An absent detail becomes an empty field, so the line
 * keeps its ten places.
 */
export const createLogData = (
  { type, source, from, to, detail = '' }: LogEntry,
  { elapsed, remaining, userTime }: LogMoment,
): string => [type, elapsed, source, from, to, detail, userTime, remaining, client(), 0].join('|');

const typeCodes: Partial<Record<number, number>> = {
  [types.standart]: codes.standart,
  [types.trueFalse]: codes.trueFalse,
  [types.multiChoice]: codes.multiChoice,
  [types.matching]: codes.matching,
  [types.classic]: codes.classic,
  [types.gapFilling]: codes.gapFilling,
};
/**
 * A question type without an entry in the table is logged as "-1".
 */
const typeCode = ({ questionType }: ExamQuestion) => String(typeCodes[questionType] ?? -1);

/**
 * Decides two things: that codeList names the options by blankCode, and that typedEntry has
 * something to tell.
 */
const hasBlanks = ({ questionType }: ExamQuestion) =>
  questionType === types.gapFilling || questionType === types.classic;

/** Every question with its options, as the server's own list of them. */
const codeList = (questions: readonly ExamQuestion[]) =>
  questions
    .map((question) =>
      [
        question.questionCode,
        ...question.options.map((option) =>
          hasBlanks(question) ? option.blankCode : (option.questionCode ?? question.questionCode),
        ),
      ].join('_'),
    )
    .join('') + '-';

// The server knows the engine by both spellings.
const opening = 'Sınav Motoru';
const engine = 'SınavMotoru';

const state = (source: string, from: string, to: string, detail?: string): LogEntry => ({
  type: examLogTypes.logType_SinavIciIslem,
  source,
  from,
  to,
  detail,
});

/**
 * Each state starts where the one before ended, so the order counts. The last entry shows the
 * first question, with -1 where moveEntry would name the question left.
 */
export const openingEntries = (
  exam: ExamRecord,
  shown: ExamQuestion,
  userID: number | undefined,
  isResumed: boolean,
): LogEntry[] => {
  const system = Platform.OS === 'android' ? 'androidClient' : 'iosClient';
  return [
    state(opening, 's0', 's1'),
    state(opening, 's1', 's2'),
    state(opening, 's2', 's11', codeList(exam.questions)),
    state(opening, 's11', 's3', `${system}${exam.examCode}${userID ?? ''}${exam.activityCode}`),
    state(opening, 's3', 's4', String(isResumed)),
    state(opening, 's4', 's5'),
    state(opening, 's5', 's8'),
    {
      type: examLogTypes.logType_SoruGoruntuleme,
      source: typeCode(shown),
      from: '-1',
      to: shown.questionCode,
      detail: '-1',
    },
  ];
};

/**
 * Here source is the question and detail its type code; moveEntry has the type code in source.
 */
export const changeEntry = (question: ExamQuestion, before: string, after: string): LogEntry => ({
  type: examLogTypes.logType_SoruCevapSecmeIslemi,
  source: question.questionCode,
  from: before,
  to: after,
  detail: typeCode(question),
});

/** What was typed, told when the user goes on to the next question; other kinds tell each change. */
export function typedEntry(question: ExamQuestion, answer: ExamAnswer = {}): LogEntry | undefined {
  if (!hasBlanks(question)) return undefined;
  const { options, questionCode: source } = question;
  const type = examLogTypes.logType_DoldurmaliSoruCevapSecmeIslemi;
  // A classic answer "abc" to a question with 2 options gives from "1", to 2 and a detail ending
  // in "_x_x__abc"; an empty one gives from "0".
  if (question.questionType === types.classic) {
    const { text = '' } = answer;
    const detail = `${typeCode(question)}_x_x__${text}`;
    return { type, source, from: text ? '1' : '0', to: options.length, detail };
  }
  // Answers are matched to options by place, so empty blanks are dropped only after the lookup.
  const filled = options.flatMap(({ blankCode }, place) => {
    const text = answer.blanks?.[place];
    return text ? [{ blankCode, text }] : [];
  });
  // Blanks A and B filled with x and y give "_A_B" and "_z_zx_z_zy", both in the order of the
  // options.
  const blanks = filled.map(({ blankCode }) => `_${blankCode}`).join('');
  const texts = filled.map(({ text }) => `_z_z${text}`).join('');
  const detail = `${typeCode(question)}_x_x_${blanks}_x_x_${texts}`;
  return { type, source, from: filled.length, to: filled.length, detail };
}

/**
 * The target gives source and to, the question left gives from and detail.
 */
export const moveEntry = (left: ExamQuestion, target: ExamQuestion): LogEntry => ({
  type: examLogTypes.logType_SoruGoruntuleme,
  source: typeCode(target),
  from: left.questionCode,
  to: target.questionCode,
  detail: typeCode(left),
});

/**
 * From and to hold counts here, not states or codes.
 */
export const listEntry = (answered: number, unanswered: number): LogEntry => ({
  type: examLogTypes.logType_SoruListesiIslemi,
  source: 'soruListeTablosu',
  from: answered,
  to: unanswered,
});

export const finishDialogEntry = (): LogEntry => state(engine, 's8', 's7');

export const finishEntries = (answered: number, unanswered: number, detail: string): LogEntry[] => [
  {
    type: examLogTypes.logType_SinavBitirmeIslemi,
    source: engine,
    from: answered,
    to: unanswered,
    detail,
  },
  state(engine, 's7', 's9'),
];
