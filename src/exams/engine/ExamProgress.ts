import { store } from '@/core/store';
import { changeExam, removeExam, setExamAnswer, type StoredExam } from '@/core/store/exam';
import { isFinishWaiting } from '@/net/examQueue';
import { getExamAnsweredNumber } from '../answered';
import type { ExamAnswer, ExamQuestion, ExamRecord } from '../records';

/** How far the user has come, as it is stored: it outlives the page, and other pages share it. */
export class ExamProgress {
  readonly #exam: ExamRecord;

  constructor(exam: ExamRecord) {
    this.#exam = exam;
  }

  /** Nothing once the exam is over, wherever it was ended. */
  get stored(): StoredExam | undefined {
    const exam = store.getState().exam.exams[this.#exam.examCode];
    return exam?.hasEnded ? undefined : exam;
  }
  get remaining(): number {
    return this.stored?.remainingTime ?? 0;
  }
  /** Seconds used so far. */
  get elapsed(): number {
    return this.#exam.startTime - this.remaining;
  }
  get answers(): StoredExam['answers'] {
    return this.stored?.answers ?? {};
  }
  get counts(): [answered: number, empty: number] {
    const answered = getExamAnsweredNumber(this.answers);
    return [answered, this.#exam.questions.length - answered];
  }

  change(fields: Partial<StoredExam>): void {
    store.dispatch(changeExam({ ...fields, examCode: this.#exam.examCode }));
  }

  answer(questionCode: number, answer: ExamAnswer): void {
    store.dispatch(setExamAnswer(this.#exam.examCode, questionCode, answer));
  }

  /** Keeps what stands in an open dialog; nothing when the user has decided about it. */
  draft({ questionCode }: ExamQuestion, answer?: ExamAnswer): void {
    if (answer) this.change({ draft: { question: questionCode, answer } });
    else if (this.stored?.draft) this.change({ draft: undefined });
  }

  /** What stands in an open field belongs to the answer when the exam ends, or its page closes. */
  keepDraft(): void {
    const draft = this.stored?.draft;
    if (!draft) return;
    this.answer(draft.question, draft.answer);
    this.change({ draft: undefined });
  }

  /** The exam is over. What was answered goes once the server has it. */
  end(): void {
    const { examCode } = this.#exam;
    if (isFinishWaiting(examCode)) this.change({ hasEnded: true });
    else store.dispatch(removeExam({ examCode }));
  }
}
