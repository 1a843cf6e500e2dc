import { isFinishWaiting, sendExamLater } from '@/net/examQueue';
import { sendExamLog } from '@/net/exams';
import type { RequestFailure } from '@/net/failure';
import type { ExamRecord } from '../records';
import { userTime } from '../userTime';
import { encodeLog } from './encoding';
import type { ExamProgress } from './ExamProgress';
import { createLogData, type LogEntry } from './logEntries';

/** What the user does in an exam, told to the server in batches. */
export class ExamLog {
  readonly #exam: ExamRecord;
  readonly #progress: ExamProgress;
  #records: string[] = [];
  #isClosed = false;

  constructor(exam: ExamRecord, progress: ExamProgress) {
    this.#exam = exam;
    this.#progress = progress;
  }

  write(...written: LogEntry[]): void {
    const { remaining, elapsed } = this.#progress;
    const moment = { elapsed, remaining, userTime: userTime() };
    this.#records.push(...written.map((entry) => createLogData(entry, moment)));
  }

  /** The exam is over. */
  close(): void {
    this.#isClosed = true;
  }

  /** Answers with what the server wants to happen. */
  async send(): Promise<string> {
    const batch = this.#records.splice(0);
    if (batch.length === 0) return '';
    const { examCode, activityCode } = this.#exam;
    const log = encodeLog(batch.join('#'));
    try {
      const time = [this.#progress.remaining, userTime()] as const;
      const { data } = await sendExamLog(examCode, activityCode, log, ...time, '0', '0');
      return data.message;
    } catch (reason) {
      const failure = reason as RequestFailure;
      // Once the server has the end of the exam, a late record would count for the next attempt.
      const isWanted = !this.#isClosed || isFinishWaiting(examCode);
      if (failure.noInternet && isWanted) sendExamLater(failure);
      return '';
    }
  }
}
