import { getExamInfo } from '@/net/exams';
import type { UnitRecord } from '@/net/records';
import { wholeSeconds } from '../engine/readExam';
import { userTime } from '../userTime';

/** What there is to know before an exam. */
export interface ExamSummary {
  /** The whole time, in seconds. */
  startTime: number;
  remainingTime: number;
  questionCount: number;
  /** HTML. */
  examInstruction: string;
  /** Must be taken without a break. */
  examDiscontinue: boolean;
}

export async function loadSummary({ exam, activity, unitID }: UnitRecord): Promise<ExamSummary> {
  const { data } = await getExamInfo(exam!.id, activity, unitID, userTime(), 0);
  if (typeof data !== 'object' || !data) throw new Error('No summary came');
  return {
    startTime: wholeSeconds(data.startTime),
    remainingTime: wholeSeconds(data.remainingTime),
    questionCount: wholeSeconds(data.questionCount),
    examInstruction: typeof data.examInstruction === 'string' ? data.examInstruction : '',
    examDiscontinue: Boolean(data.examDiscontinue),
  };
}

/** Seconds used. The phone may know of less time than the server. */
export function getSpendedTime(
  { startTime, remainingTime }: Pick<ExamSummary, 'startTime' | 'remainingTime'>,
  stored?: { remainingTime: number },
): number {
  if (!startTime) return 0;
  return startTime - Math.max(0, Math.min(remainingTime, stored?.remainingTime ?? remainingTime));
}
