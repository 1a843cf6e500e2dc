import type { ExamAnswer } from '@/core/store/exam';
import type { ExamQuestion } from '@/net/records';

export type { ExamAnswer };
export type {
  ExamOption,
  ExamQuestion,
  ExamRecord,
  ExamResultOption,
  ExamResultQuestion,
} from '@/net/records';

/** What draws a question for somebody who takes the exam; each question gets a fresh one. */
export interface ExamQuestionProps {
  question: ExamQuestion;
  answer: ExamAnswer;
  onAnswer: (answer: ExamAnswer) => void;
  /** An answer as it would be with what is being typed; nothing once the user has decided. */
  onDraft?: (answer?: ExamAnswer) => void;
  /**
   * Answered, or left blank on purpose: where nobody may go back, only then the next question opens.
   * Told from effects, never while drawing.
   */
  onSettled: (isSettled: boolean) => void;
  /** An answer of choices or pairs changed: texts of before and after, for the exam's log. */
  addLog: (before: string, after: string) => void;
  /** Absent, it hinders typing fields but not the selection of texts. */
  isCopyPasteAllowed?: boolean;
  /** Offers to leave the question blank. */
  blankQuestion: boolean;
}
