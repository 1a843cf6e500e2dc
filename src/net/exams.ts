import { Platform } from 'react-native';
import { dataOf, readReply, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import type { ServerRecord, UnitRecord } from './records';
import { recordsOf } from './recordsOf';
import { restApi } from './rest';
import { askForUnit } from './units';

// An exam request that finds no network rejects with what `sendExamLater` keeps of it.

/** How the exam servers name the client. */
export const ownBrowserType = () => (Platform.OS === 'android' ? 'AndroidHandset' : 'iPhone');

/** `userTime` is the device's wall-clock time in milliseconds, `timeLeft` what the exam has left. */
const askForExam = <Body>(
  action: string,
  [examID, activityID, unitID]: [number, number, number],
  userTime: number,
  timeLeft: number,
  browserType: string,
) =>
  restApi.get<Body>(
    routeAddQueryParamater(`/exams/${action}`, {
      examID,
      activityID,
      unitID,
      userTime,
      timeLeft,
      browserType,
    }),
    version2,
  );

export const getExamInfo = (
  examId: number,
  activityId: number,
  unitId: number,
  userTime: number,
  timeLeft: number,
  browserType = ownBrowserType(),
) =>
  askForExam<ServerRecord>(
    'GetExamInfos',
    [examId, activityId, unitId],
    userTime,
    timeLeft,
    browserType,
  );

/** The exam with its questions; a text when it has to be begun first. A 403 tells the user why not. */
export const getExamDetail = (
  examId: number,
  activityId: number,
  unitId: number,
  userTime: number,
  timeLeft: number,
) =>
  askForExam<ServerRecord | string>(
    'GetExamDetailInfos',
    [examId, activityId, unitId],
    userTime,
    timeLeft,
    ownBrowserType(),
  );

export const beginExam = (examID: number, activityID: number, unitID: number) =>
  restApi.post<unknown>('/exams/BeginExam', { examID, activityID, unitID });

/** Tells what the user did meanwhile; the answer can end the exam. */
export const sendExamLog = (
  examID: number,
  activityID: number,
  logInfo: string,
  timeLeft: number,
  userTime: number,
  keepAlive: string,
  fromExit: string,
) =>
  restApi.post<{ message?: string | null } | null>('/exams/ExamLog', {
    examID,
    activityID,
    logInfo,
    timeLeft,
    browserType: ownBrowserType(),
    userTime,
    keepAlive,
    fromExit,
  });

export const sendExam = (answers: object) =>
  dataOf(restApi.post<unknown>('/exams/FinishExam', answers));

/** Takes the unit's `id`. */
export const getExamResult = async (unitId: number): Promise<UnitRecord | null | undefined> =>
  (await askForUnit({ id: unitId })).activityList.unit;

/** Drops an attempt, so that the exam can be taken again. */
export const deleteExam = (activityId: number, unitID: number) =>
  dataOf(
    restApi.delete<unknown>(
      routeAddQueryParamater(`/activities/${encodeURIComponent(activityId)}`, { unitID }),
    ),
  );

/** What an exam was about, and how the user did in it. */
export interface ExamCriterion {
  id: number;
  departmentName?: string;
  courseName?: string;
  subject?: string;
  targetAudience?: string;
  numOfTotal?: number;
  numOfCorrect?: number;
  numOfWrong?: number;
  numOfEmpty?: number;
  /** What its questions are worth. */
  criterionScore?: number;
  userScore?: number;
}

export interface ExamResultInfo {
  /** Ids of the criteria that belong to it. */
  criteria?: number[] | null;
  title?: string;
  /** Minutes. */
  duration?: number;
  numberOfQuestions?: number;
  minPoint?: number;
}

/** A finished unit, with what everybody reached in it. */
export interface ExamResultUnit extends Pick<
  UnitRecord,
  'score' | 'successStatus' | 'completionStatus'
> {
  totalMaxPoint?: number;
  totalMinPoint?: number;
  averagePoint?: number;
}

export interface UnitResult {
  questionCriteria?: ExamCriterion[] | null;
  /** Only the first one counts. */
  exams?: ExamResultInfo[] | null;
  unit?: ExamResultUnit | null;
  questions?: ServerRecord[] | null;
}

export const getQuestionCriteria = (unitId: number) =>
  readReply(restApi.get<UnitResult | null>(`/units/${encodeURIComponent(unitId)}`), (body) => ({
    ...body,
    questionCriteria: recordsOf(body?.questionCriteria),
    exams: recordsOf(body?.exams),
    questions: recordsOf(body?.questions),
  }));
