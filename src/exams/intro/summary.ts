/*
 * Fetches an exam's summary and works out how much of its time is gone.
 */
import { getExamInfo } from '@/net/exams';
import type { ExamSummary, UnitRecord } from '@/net/records';
import { userTime } from '../userTime';

export async function loadSummary({ exam, activity, unitID }: UnitRecord): Promise<ExamSummary> {
  return (await getExamInfo(exam!.id, activity, unitID, userTime(), 0)).data;
}

/** Seconds used. The phone may know of less time than the server. */
export function getSpendedTime(
  { startTime, remainingTime }: Pick<ExamSummary, 'startTime' | 'remainingTime'>,
  stored?: { remainingTime: number },
): number {
  // Without this, a remaining time above 0 would give a negative result.
  if (!startTime) return 0;
  // A negative remainder counts as 0, so the result never exceeds startTime.
  return startTime - Math.max(0, Math.min(remainingTime, stored?.remainingTime ?? remainingTime));
}
