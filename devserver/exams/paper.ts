/*
 * Describes exams and turns them into the numbered records the app receives. questionsOf takes the
 * paper's own questions or else the usual ones, and keeps each record beside its question, because
 * the right answers are in the question alone. The codes follow from the exam's id and the places,
 * so separate calls agree as long as the order of the questions stays the same.
 */
import { examQuestionTypes as types } from '../../src/core/enumerations/questions';
import type { ExamQuestion, ExamRecord } from '../../src/net/records';
import type { Unit } from '../company/courses/model';
import { usualQuestions } from './usualQuestions';

/** A question with its right answers. */
export type Question = { text: string; topics?: string[]; criterion?: string } & (
  | { kind: 'standart' | 'multiChoice' | 'trueFalse'; options: string[]; right: number[] }
  | { kind: 'matching'; pairs: [string, string][] }
  | { kind: 'gapFilling'; right: string[] }
  | { kind: 'classic' }
);

export interface Paper {
  /** Made when they are asked for: some hold megabytes. */
  questions?: () => Question[];
  instruction?: string;
  /**
   * Left out, these flags allow going back, a break and copying: examOf turns them round where the
   * app expects a permission.
   */
  noWayBack?: boolean;
  noBreak?: boolean;
  noCopying?: boolean;
}

export interface Asked {
  record: ExamQuestion;
  question: Question;
}

function optionsOf(question: Question): string[] {
  if ('options' in question) return question.options;
  if (question.kind === 'matching') {
    const [left, right] = [0, 1].map((side) => question.pairs.map((pair) => pair[side]!));
    // Reversing puts the partner of place 0 at the very end. Grading and results rely on this
    // order; the pairs themselves stay untouched, as map made new arrays.
    return [...left!, ...right!.reverse()];
  }
  return question.kind === 'gapFilling' ? question.right.map(() => '') : [''];
}

/** The questions of an exam as everybody gets them, numbered. */
export function questionsOf({ record: { exam }, paper }: Unit): Asked[] {
  const usual = () => {
    const all = usualQuestions();
    // A longer exam starts the list again: with eight usual questions, place 8 is the first one
    // once more.
    return Array.from(
      { length: exam!.numberOfQuestions ?? all.length },
      (_, place) => all[place % all.length]!,
    );
  };
  return (paper?.questions ?? usual)().map((question, place) => {
    // Exam 12 gives its first question 12001, that question's first option 1200101 and its blank
    // 1200151. Codes stay distinct within an exam up to 999 questions, with at most 50 options
    // each.
    const questionCode = (exam!.id % 1_000_000) * 1000 + place + 1;
    const hasBlanks = question.kind === 'gapFilling' || question.kind === 'classic';
    const options = optionsOf(question).map((optionText, index) => {
      const optionCode = questionCode * 100 + index + 1;
      return {
        optionCode,
        optionText,
        questionCode,
        ...(hasBlanks && { blankCode: optionCode + 50 }),
      };
    });
    const questionTopics = (question.topics ?? []).map((topicText) => ({ topicText }));
    const record: ExamQuestion = {
      questionCode,
      questionType: types[question.kind],
      questionText: question.text,
      questionTopics,
      options,
    };
    return { record, question };
  });
}

/**
 * The duration is in minutes; a unit without an exam has zero seconds.
 */
export const secondsOf = ({ record: { exam } }: Unit): number => (exam?.duration ?? 0) * 60;

/**
 * startTime carries the full length in seconds, not a moment.
 */
export const examOf = (unit: Unit, remainingTime: number): ExamRecord => ({
  examCode: unit.record.exam!.id,
  activityCode: unit.record.activity,
  startTime: secondsOf(unit),
  remainingTime,
  canUserGoBack: !unit.paper?.noWayBack,
  examDiscontinue: Boolean(unit.paper?.noBreak),
  isCopyPasteAllowed: !unit.paper?.noCopying,
  questions: questionsOf(unit).map(({ record }) => record),
});
