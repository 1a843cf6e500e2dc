import { editionConfig } from '@/core/edition';
import { hide, modals, show } from '@/core/modal';
import { NavigationService, type ParamsOf } from '@/core/navigation';
import { sessionOwner } from '@/core/store/owner';
import { store } from '@/core/store';
import { onPresenceChange } from '@/platform/appPresence';
import { unlessHeldElsewhere } from '@/platform/commonTask';
import { loadSummary } from '../intro/summary';
import type { ExamQuestion, ExamRecord } from '../records';
import { getTotalAnswerString } from './answerString';
import { startExamTimer } from './examTimer';
import { ExamLog } from './ExamLog';
import { ExamProgress } from './ExamProgress';
import * as entries from './logEntries';
import { sendAnswers } from './sendAnswers';

/** Seconds. What a busy device may skip. */
const longestTick = 5;

/** The screen of an exam, as far as the exam has a say in it. */
interface ExamScreen {
  showFinishing: (isFinishing: boolean) => void;
  /** Takes the screen away. */
  leave: () => void;
}

/** An exam while it is taken: its clock, its log, and its end. The screen shows it. */
export class ExamRun {
  readonly progress: ExamProgress;
  readonly #exam: ExamRecord;
  readonly #params: ParamsOf<'Exam'>;
  readonly #screen: ExamScreen;
  readonly #log: ExamLog;
  readonly #owner = sessionOwner();
  /** The question shown here; another page with the same exam may show another one. */
  #index: number;
  #timeSetAt?: number;
  #stopClock?: () => void;
  #logTimer?: ReturnType<typeof setInterval>;
  #stopListening?: () => void;
  #stopWatching?: () => void;
  #dialog: object | null = null;
  #isTimeUp = false;
  #isFinishing = false;

  constructor(exam: ExamRecord, params: ParamsOf<'Exam'>, screen: ExamScreen) {
    this.#exam = exam;
    this.#params = params;
    this.#screen = screen;
    this.progress = new ExamProgress(exam);
    this.#log = new ExamLog(exam, this.progress);
    this.#index = this.progress.stored?.lastActiveQuestion ?? 0;
    this.#timeSetAt = this.progress.stored?.timeSetAt;
  }

  get index(): number {
    return this.#index;
  }
  get #shown(): ExamQuestion {
    return this.#exam.questions[this.#index]!;
  }

  start(): void {
    const { remaining } = this.progress;
    this.progress.keepDraft();
    const userID = store.getState().userInfo.user?.id;
    const isResumed = this.#exam.startTime !== remaining;
    this.#log.write(...entries.openingEntries(this.#exam, this.#shown, userID, isResumed));
    void this.#log.send();
    this.#countFrom(remaining);
    const sendLog = () => {
      if (!this.#isFinishing) void this.#log.send().then(this.#obey);
    };
    this.#logTimer = setInterval(sendLog, editionConfig.examTimerInterval * 1000);
    // The app may end while its user is away.
    this.#stopListening = onPresenceChange((isPresent) => isPresent || sendLog());
    this.#stopWatching = store.subscribe(this.#watch);
  }

  stop(): void {
    this.#stopWatching?.();
    this.#stopClock?.();
    this.#stopClock = undefined;
    clearInterval(this.#logTimer);
    this.#stopListening?.();
  }

  logChange(question: ExamQuestion, before: string, after: string): void {
    this.#log.write(entries.changeEntry(question, before, after));
  }

  /** Opens another question; `isForward` when it is the next one. */
  show(index: number, isForward = false): void {
    const left = this.#shown;
    const typed = isForward && entries.typedEntry(left, this.progress.answers[left.questionCode]);
    if (typed) this.#log.write(typed);
    this.#log.write(entries.moveEntry(left, this.#exam.questions[index]!));
    this.#index = index;
    this.progress.change({ lastActiveQuestion: index });
  }

  logList(): void {
    this.#log.write(entries.listEntry(...this.progress.counts));
  }

  askToFinish = (isTimeUp = false): void => {
    if (this.#isFinishing) return;
    if (isTimeUp) this.progress.keepDraft();
    this.#log.write(entries.finishDialogEntry());
    const [answered, empty] = this.progress.counts;
    store.dispatch(
      show(modals.examFinish, {
        finishExam: () => void this.#finish(),
        goBack: () => void NavigationService.goBack(),
        exam: { answered, empty, remainingTime: this.progress.remaining },
        timeFinished: isTimeUp,
        isLeftAndGoBack: !this.#exam.examDiscontinue,
      }),
    );
    this.#dialog = store.getState().modal.request;
  };

  #countFrom(seconds: number): void {
    this.#stopClock?.();
    this.#isTimeUp = false;
    this.progress.change({ remainingTime: seconds });
    let before = seconds;
    this.#stopClock = startExamTimer(seconds, (remainingTime) => {
      const last = before;
      before = remainingTime;
      if (last - remainingTime > longestTick) void this.#checkJump(last, remainingTime);
      else this.#tick(remainingTime);
    });
  }

  #tick(remainingTime: number): void {
    this.progress.change({ remainingTime });
    if (remainingTime >= 0) return;
    this.#isTimeUp = true;
    this.askToFinish(true);
  }

  /** Either the device slept, or somebody set its clock: the server knows whether time has passed. */
  async #checkJump(last: number, remaining: number): Promise<void> {
    const clock = this.#stopClock;
    if (remaining >= 0) this.#tick(remaining);
    const summary = await loadSummary(this.#params.unit).catch(() => undefined);
    if (!clock || clock !== this.#stopClock) return;
    const remainingTime = Math.min(last, summary?.remainingTime ?? 0);
    if (remainingTime > this.progress.remaining || (remaining < 0 && remainingTime > 0))
      this.progress.change({ remainingTime, timeSetAt: Date.now() });
    else if (remaining < 0) this.#tick(remaining);
  }

  #obey = (message: string): void => {
    // The exam has ended, or its screen has closed.
    if (!this.#stopClock || this.#isFinishing) return;
    const [, time] = message.split('updateTime_');
    if (message !== 'abortExam' && time === undefined) return;
    const remainingTime = time === undefined ? 1 : parseInt(time, 10) || 0;
    this.progress.change({ remainingTime, timeSetAt: Date.now() });
  };

  /** Any page may end the exam, or hear of another time, for all that show it. */
  #watch = (): void => {
    const { stored } = this.progress;
    if (this.#isFinishing) return;
    if (!stored) {
      this.stop();
      if (this.#owner !== sessionOwner()) return;
      // That the time is up stays true, and has to be read.
      if (this.#dialog && !this.#isTimeUp) store.dispatch(hide(this.#dialog));
      const { unit, getActivityDetail } = this.#params;
      void getActivityDetail(unit.activity).catch(() => undefined);
      this.#leave();
    } else if (stored.timeSetAt !== this.#timeSetAt) {
      this.#timeSetAt = stored.timeSetAt;
      this.#countFrom(stored.remainingTime);
    }
  };

  #leave(): void {
    // Whoever was led back has no activity beneath: it would open above the exam.
    this.#screen.leave();
    void NavigationService.navigate('ActivityDetail', { activityId: this.#exam.activityCode });
  }

  async #finish(): Promise<void> {
    if (this.#isFinishing || !this.progress.stored) return;
    this.progress.keepDraft();
    this.#setFinishing(true);
    // Time runs out on all pages at once: one of them ends the exam, and the others hear of it.
    let isEndedHere = false as boolean;
    await unlessHeldElsewhere(`finish exam ${this.#exam.examCode}`, async () => {
      isEndedHere = this.progress.stored !== undefined && (await this.#sendAnswers());
      if (!isEndedHere) return;
      this.stop();
      this.#log.close();
      // Who has left finds the exam again, until its end has arrived.
      if (this.#owner !== sessionOwner()) return;
      this.progress.end();
      this.#leave();
    });
    if (isEndedHere) return;
    this.#setFinishing(false);
    this.#watch();
  }

  #setFinishing(isFinishing: boolean): void {
    this.#isFinishing = isFinishing;
    this.#screen.showFinishing(isFinishing);
  }

  #sendAnswers(): Promise<boolean> {
    const { answers, counts, elapsed } = this.progress;
    const text = getTotalAnswerString(this.#exam.questions, answers);
    this.#log.write(...entries.finishEntries(...counts, text));
    void this.#log.send();
    return sendAnswers(this.#exam, this.#params, text, elapsed, () => this.#isTimeUp);
  }
}
