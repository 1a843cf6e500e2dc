import type { UnitRecord } from '@/net/records';
import { examRecord } from '@/net/records/exam';
import { read } from '@/net/schema';
import { digest } from '@/platform/digest';
import type { ExamRecord } from '../records';

/** Tells whether the exam has changed on the server; its time changes always. */
export function initialDataOf(reply: object): Promise<string> {
  const { remainingTime: _time, ...rest } = reply as { remainingTime?: unknown };
  return digest(JSON.stringify(rest));
}

/** The unit's exam as the server has sent it; nothing when it can't be read. */
export function readExam(sent: unknown, { exam, activity }: UnitRecord): ExamRecord | undefined {
  const whole = read(examRecord, sent);
  return whole && { ...whole, examCode: exam!.id, activityCode: whole.activityCode || activity };
}
