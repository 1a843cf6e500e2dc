import { editionConfig } from '@/core/edition';
import { modals, show } from '@/core/modal';
import { NavigationService, type ParamsOf } from '@/core/navigation';
import { followUnit } from '@/core/navigation/followUnit';
import { sessionOwner } from '@/core/session/owner';
import { store } from '@/core/store';
import { changeExam, removeExam, setExamAnswer } from '@/core/store/exam';
import { sendExamLater } from '@/net/examQueue';
import { sendExam, sendExamLog } from '@/net/exams';
import { failureText, type RequestFailure } from '@/net/failure';
import { getExamAnsweredNumber } from '../answered';
import type { ExamAnswer, ExamQuestion, ExamRecord } from '../records';
import { userTime } from '../userTime';
import { getTotalAnswerString } from './answerString';
import { countDown } from './countdown';
import { encodeAnswers, encodeLog } from './encoding';
import * as entries from './logEntries';
import { wholeSeconds } from './readExam';

/** An exam while it is taken: its clock, its log, and its end. The screen shows it. */
export class ExamRun {
  readonly #exam: ExamRecord;
  readonly #params: ParamsOf<'Exam'>;
  readonly #onFinishing: (isFinishing: boolean) => void;
  #log: string[] = [];
  #stopClock?: () => void;
  #logTimer?: ReturnType<typeof setInterval>;
  #isFinishing = false;

  constructor(
    exam: ExamRecord,
    params: ParamsOf<'Exam'>,
    onFinishing: (isFinishing: boolean) => void,
  ) {
    this.#exam = exam;
    this.#params = params;
    this.#onFinishing = onFinishing;
  }

  get #stored() {
    return store.getState().exam.exams[this.#exam.examCode];
  }
  get #remaining() {
    return this.#stored?.remainingTime ?? 0;
  }
  get #answers() {
    return this.#stored?.answers ?? {};
  }
  get #shown(): ExamQuestion {
    return this.#exam.questions[this.#stored?.lastActiveQuestion ?? 0]!;
  }

  start(): void {
    const userID = store.getState().userInfo.user?.id;
    const isResumed = wholeSeconds(this.#exam.startTime) !== this.#remaining;
    this.#write(...entries.openingEntries(this.#exam, this.#shown, userID, isResumed));
    void this.#sendLog();
    this.#countFrom(this.#remaining);
    this.#logTimer = setInterval(
      () => void this.#sendLog().then(this.#obey),
      editionConfig.examTimerInterval * 1000,
    );
  }

  stop(): void {
    this.#stopClock?.();
    this.#stopClock = undefined;
    clearInterval(this.#logTimer);
  }

  answer({ questionCode }: ExamQuestion, answer: ExamAnswer): void {
    store.dispatch(setExamAnswer(this.#exam.examCode, questionCode, answer));
  }

  logChange(question: ExamQuestion, before: string, after: string): void {
    this.#write(entries.changeEntry(question, before, after));
  }

  /** Opens another question; `isForward` when it is the next one. */
  show(index: number, isForward = false): void {
    const left = this.#shown;
    const typed = isForward && entries.typedEntry(left, this.#answers[left.questionCode]);
    if (typed) this.#write(typed);
    this.#write(entries.moveEntry(left, this.#exam.questions[index]!));
    this.#change({ lastActiveQuestion: index });
  }

  logList(): void {
    this.#write(entries.listEntry(...this.#counts()));
  }

  askToFinish = (isTimeUp = false): void => {
    if (this.#isFinishing) return;
    this.#write(entries.finishDialogEntry());
    const [answered, empty] = this.#counts();
    store.dispatch(
      show(modals.examFinish, {
        finishExam: () => void this.#finish(),
        goBack: () => void NavigationService.goBack(),
        exam: { answered, empty, remainingTime: this.#remaining },
        timeFinished: isTimeUp,
        isLeftAndGoBack: !this.#exam.examDiscontinue,
      }),
    );
  };

  #counts(): [answered: number, empty: number] {
    const answered = getExamAnsweredNumber(this.#answers);
    return [answered, this.#exam.questions.length - answered];
  }

  #change(fields: { remainingTime?: number; lastActiveQuestion?: number }): void {
    store.dispatch(changeExam({ examCode: this.#exam.examCode, ...fields }));
  }

  #countFrom(seconds: number): void {
    this.#stopClock?.();
    this.#change({ remainingTime: seconds });
    this.#stopClock = countDown(seconds, (remainingTime) => {
      this.#change({ remainingTime });
      if (remainingTime < 0) this.askToFinish(true);
    });
  }

  #write(...written: entries.LogEntry[]): void {
    const remaining = this.#remaining;
    const elapsed = wholeSeconds(this.#exam.startTime) - remaining;
    const moment = { elapsed, remaining, userTime: userTime() };
    this.#log.push(...written.map((entry) => entries.createLogData(entry, moment)));
  }

  /** Answers with what the server wants to happen. */
  async #sendLog(): Promise<string> {
    const batch = this.#log.splice(0);
    if (batch.length === 0) return '';
    const { examCode, activityCode } = this.#exam;
    const log = encodeLog(batch.join('#'));
    try {
      const time = [this.#remaining, userTime()] as const;
      const { data } = await sendExamLog(examCode, activityCode, log, ...time, '0', '0');
      return String(data?.message ?? '');
    } catch (reason) {
      const failure = reason as RequestFailure;
      if (failure.noInternet) sendExamLater(failure);
      return '';
    }
  }

  #obey = (message: string): void => {
    // The exam has ended, or its screen has closed.
    if (!this.#stopClock) return;
    if (message === 'abortExam') this.#countFrom(1);
    const [, time] = message.split('updateTime_');
    if (time !== undefined) this.#countFrom(parseInt(time, 10) || 0);
  };

  async #finish(): Promise<void> {
    if (this.#isFinishing) return;
    this.#isFinishing = true;
    this.#onFinishing(true);
    this.stop();
    const owner = sessionOwner();
    const isDone = await this.#sendAnswers();
    if (owner !== sessionOwner()) return;
    if (isDone) {
      const { examCode, activityCode } = this.#exam;
      store.dispatch(removeExam({ examCode }));
      void NavigationService.navigate('ActivityDetail', { activityId: activityCode });
      return;
    }
    this.#isFinishing = false;
    this.#onFinishing(false);
  }

  /** True when the server has them, or gets them later. */
  async #sendAnswers(): Promise<boolean> {
    const { examCode, activityCode, questions, startTime } = this.#exam;
    const answers = getTotalAnswerString(questions, this.#answers);
    const examTime = wholeSeconds(startTime) - this.#remaining;
    this.#write(...entries.finishEntries(...this.#counts(), answers));
    void this.#sendLog();
    try {
      const examInfo = encodeAnswers(answers);
      await sendExam({ examID: examCode, activityID: activityCode, examInfo, examTime });
    } catch (reason) {
      const failure = reason as RequestFailure;
      if (failure.noInternet) sendExamLater(failure);
      else store.dispatch(show(modals.error, { text: failureText(reason) }));
      return Boolean(failure.noInternet);
    }
    const { unit, getActivityDetail } = this.#params;
    void followUnit(unit, getActivityDetail);
    return true;
  }
}
