import type {
  ExamQuestionTypes,
  ExamResultQuestionTypes,
  ExamSuccessStatus,
} from '@/core/enumerations';
import type { ExamAnswer } from '@/core/store/exam';

export type { ExamAnswer };

/** The server's record of an exam being taken, as far as the app reads it. */
export interface ExamRecord {
  examCode: number;
  activityCode: number;
  /** The whole time, in seconds. */
  startTime: number;
  /** Seconds; may arrive as text. */
  remainingTime: number | string;
  /** Back to earlier questions, and to the list of them. */
  canUserGoBack?: boolean;
  /** Must be taken without a break. */
  examDiscontinue?: boolean;
  isCopyPasteAllowed?: boolean;
  questions: ExamQuestion[];
  [field: string]: unknown;
}

export interface ExamTopic {
  topicText: string;
  topicTitle?: string;
}

export interface ExamOption {
  optionCode: number;
  /** HTML. */
  optionText: string;
  /** Where an answer to an open question, or to a blank, goes. */
  blankCode?: number;
  questionCode?: number;
}

export interface ExamQuestion {
  questionCode: number;
  /** May arrive as text. */
  questionType: ExamQuestionTypes | `${ExamQuestionTypes}`;
  /** HTML; each "#[]" is a blank. */
  questionText: string;
  questionTopics?: ExamTopic[] | null;
  options: ExamOption[];
}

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

/** One option of a question in the result of an exam. */
export interface ExamResultOption {
  id: number;
  /** HTML. */
  title: string;
  isCorrect?: boolean;
  /** Matching, left items: the right item that belongs to it. */
  matchWithOption?: number;
  /** What the user answered here; absent where there is no answer. */
  input?: {
    isChecked?: boolean;
    /** Plain text, of a blank or an open question. */
    userAnswer?: string | null;
    matchWithOption?: number;
  } | null;
}

/** A question as the server graded it. */
export interface ExamResultQuestion {
  id: number;
  /** The number shown to the user. */
  order: number;
  /** May arrive as text. */
  type: ExamResultQuestionTypes | `${ExamResultQuestionTypes}`;
  /** With any other value the points stand in its place. */
  status: ExamSuccessStatus | number;
  score?: { score: number; outOf: number } | null;
  /** HTML; in a gap-filling question each blank stands as "#[" option id "]". */
  title: string;
  options: ExamResultOption[];
}
