import type { Activity, Unit } from '../company/courses/model';
import { enrolmentOf } from '../learning/enrolments';
import type { Learner } from '../learning/courseData';
import { now } from '../now';
import { secondsOf } from './paper';

/** What somebody has done in an exam. */
export interface Attempt {
  /** Milliseconds. */
  began: number;
  /** The records of the log, deciphered, as they arrived. */
  log: string[];
  /** What the next log is answered with: "abortExam", "updateTime_90". */
  message?: string;
  /** Once it is finished: the answers, deciphered, and the seconds used. */
  answers?: string;
  examTime?: number;
  /** Every finish that was taken, oldest first; the last one counts. */
  finishes: { answers: string; examTime: number; at: number }[];
}

export function attemptOf({ world, person }: Learner, activity: Activity, { record }: Unit) {
  return enrolmentOf(world, person, activity).progress.get(record.id)?.attempt;
}

/** Seconds; all of them before it has begun. */
export function secondsLeft({ world }: Learner, unit: Unit, attempt?: Attempt): number {
  const used = attempt ? Math.floor((now(world).getTime() - attempt.began) / 1000) : 0;
  return Math.max(0, secondsOf(unit) - used);
}

/** What waits to be told, once. The servers go by the new time from then on. */
export function messageFor({ world }: Learner, unit: Unit, attempt: Attempt): string | null {
  const { message = null } = attempt;
  attempt.message = undefined;
  const left = message === 'abortExam' ? 1 : Number(message?.split('updateTime_')[1] ?? NaN);
  if (left >= 0) attempt.began = now(world).getTime() - (secondsOf(unit) - left) * 1000;
  return message;
}

/** Four digits a character. */
export const decode = (digits: string): string =>
  (digits.match(/\d{4}/g) ?? []).map((code) => String.fromCharCode(Number(code))).join('');

/** Characters that don't fit into four digits come as references. */
export const decodeAnswers = (digits: string): string =>
  decode(digits).replace(/&#(\d+);/g, (_, code: string) => String.fromCodePoint(Number(code)));
