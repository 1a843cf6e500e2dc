/*
 * Decides whether an answer holds anything, and counts those that do.
 */
import type { ExamAnswer } from './records';

/**
 * One filled blank is enough; a missing answer counts as empty.
 */
export const isAnswered = ({ chosen, blanks, text, pairs }: ExamAnswer = {}): boolean =>
  Boolean(chosen?.length || pairs?.length || text || blanks?.some(Boolean));

/** Takes the answers of a stored exam. */
export const getExamAnsweredNumber = (answers: Readonly<Record<string, ExamAnswer>> = {}): number =>
  Object.values(answers).filter(isAnswered).length;
