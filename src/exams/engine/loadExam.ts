import { unitCompletetionTypes } from '@/core/enumerations';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { changeExam, removeExam, setExam, type StoredExam } from '@/core/store/exam';
import { setExamQuestions } from '@/core/store/examQuestions';
import { beginExam, getExamDetail, getExamResult } from '@/net/exams';
import { finishExam, isFinishWaiting, settleExam } from '@/net/examQueue';
import { asFailure } from '@/net/failure';
import type { ServerRecord, UnitRecord, UnitRecordId } from '@/net/records';
import type { ExamRecord } from '../records';
import { userTime } from '../userTime';
import { getTotalAnswerString } from './answerString';
import { encodeAnswers } from './encoding';
import { ExamProgress } from './ExamProgress';
import { initialDataOf, readExam } from './readExam';
import { isRefused, refusalText } from './refusal';

/** A screen that waits for its exam; once it has closed, nothing that arrives counts. */
export interface Visit {
  isOpen: boolean;
}

const tell = ({ isOpen }: Visit, text: string) =>
  void (isOpen && store.dispatch(show(modals.error, { text })));

const comingExam = (unit: UnitRecord): StoredExam => ({
  examCode: unit.exam!.id,
  unit,
  isComing: true,
  remainingTime: 0,
  lastActiveQuestion: 0,
  examInitialData: '',
  answers: {},
});

/** A server that wants the exam begun first answers with a text. */
const mostTries = 3;

/**
 * Who takes an exam again begins it afresh. The screens before may show the unit as it was before
 * the exam was begun, so only a new answer of the server counts.
 */
async function isNewAttempt(
  { id, completionStatus }: UnitRecord,
  onFail: (reason: unknown) => void,
): Promise<boolean> {
  const { notStarted } = unitCompletetionTypes;
  if (completionStatus !== notStarted) return false;
  const unit = await getExamResult(id).catch(onFail);
  return unit?.completionStatus === notStarted;
}

async function askForExam(
  unit: UnitRecord,
  stored: StoredExam | undefined,
  visit: Visit,
  onFail: (reason: unknown) => void,
): Promise<ServerRecord> {
  const examId = unit.exam!.id;
  for (let tries = 0; tries < mostTries; tries++) {
    await beginExam(examId, unit.activity, unit.unitID).catch((reason: unknown) => {
      onFail(reason);
      if (isRefused(reason) || !stored) tell(visit, language.unexpectedError);
    });
    const timeLeft = stored?.remainingTime ?? 0;
    const { data } = await getExamDetail(examId, unit.activity, unit.unitID, userTime(), timeLeft);
    if (typeof data === 'object' && data) return data;
  }
  throw new Error('No exam came');
}

/** Nobody gets back into an exam without a break: what was answered until then is all there is. */
async function handIn(unitRecordId: UnitRecordId, exam: ExamRecord): Promise<void> {
  const progress = new ExamProgress(exam);
  progress.keepDraft();
  const { answers, elapsed: examTime } = progress;
  const { examCode: examID, activityCode: activityID, questions } = exam;
  const examInfo = encodeAnswers(getTotalAnswerString(questions, answers));
  await finishExam(unitRecordId, { examID, activityID, examInfo, examTime }, () => true);
  progress.end();
}

/**
 * Begins the exam or goes on with it, without a network too. Answers with nothing when there is
 * nothing to take; the user has then been told why.
 */
export async function loadExam(unit: UnitRecord, visit: Visit): Promise<ExamRecord | undefined> {
  const examCode = unit.exam!.id;
  const latest = () => {
    const exam = store.getState().exam.exams[examCode];
    return exam?.isComing ? undefined : exam;
  };
  /** Nobody is led back into one that won't come. */
  const forget = () => void (latest() || store.dispatch(removeExam({ examCode })));
  try {
    if (!latest() || isFinishWaiting(examCode)) await settleExam(examCode);
  } catch {
    tell(visit, language.unexpectedError);
    return undefined;
  }
  // When the server has refused the exam's end, the user goes on with what they had answered.
  if (latest()?.hasEnded) store.dispatch(changeExam({ examCode, hasEnded: undefined }));
  const known = store.getState().examQuestions.exams[examCode];
  const stored = latest();
  // A server that never answers is waited for once, not at each question.
  const goOnOffline = (reason: unknown) => {
    if (stored && known && asFailure(reason).noInternet) throw reason;
  };

  let startsAgain: boolean;
  let reply: ServerRecord;
  let examInitialData: string;
  try {
    startsAgain = stored !== undefined && (await isNewAttempt(unit, goOnOffline));
    if (startsAgain) await settleExam(examCode);
    // Its time runs from now on, also when the page closes before it has come.
    if (!latest() && unit.examDiscontinue) store.dispatch(setExam(comingExam(unit)));
    reply = await askForExam(unit, stored, visit, goOnOffline);
    examInitialData = await initialDataOf(reply);
  } catch (reason) {
    if (stored && known && !isRefused(reason)) return known;
    if (known?.examDiscontinue && latest()) await handIn(unit.id, known);
    if (isRefused(reason)) forget();
    tell(visit, refusalText(reason));
    return undefined;
  }

  if (!visit.isOpen) return undefined;
  const exam = readExam(reply, unit);
  if (!exam?.questions.length) {
    forget();
    tell(visit, language.noData);
    return undefined;
  }
  const { remainingTime } = exam;
  const goesOn = stored?.examInitialData === examInitialData && !startsAgain;
  // Another page may have gone on with it meanwhile, or ended it.
  const present = latest();
  if (stored && !present) return undefined;
  store.dispatch(
    setExam(
      goesOn && present
        ? // Other pages that show the exam hear of it too.
          {
            ...present,
            ...(remainingTime < present.remainingTime && { remainingTime, timeSetAt: Date.now() }),
          }
        : {
            ...{ examCode, remainingTime, lastActiveQuestion: 0, examInitialData, answers: {} },
            ...(exam.examDiscontinue && { unit }),
          },
    ),
  );
  if (goesOn && known) return known;
  store.dispatch(setExamQuestions(examCode, exam));
  return exam;
}
