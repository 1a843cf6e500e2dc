import type { ServerRecord } from '@/net/records';
import { recordsOf } from '@/net/recordsOf';
import { digest } from '@/platform/digest';
import type { ExamRecord } from '../records';
import { cleanTopic } from './topics';

export const wholeSeconds = (time: unknown): number => Math.trunc(Number(time)) || 0;

/** Tells whether the exam has changed on the server; its time changes always. */
export function initialDataOf(reply: ServerRecord): Promise<string> {
  const { remainingTime: _time, ...rest } = reply;
  return digest(JSON.stringify(rest));
}

/** The exam with all that its screen relies on. What can't be shown as a question is left out. */
export function readExam(reply: ServerRecord): ExamRecord {
  const exam = reply as unknown as ExamRecord;
  return {
    ...exam,
    questions: recordsOf(exam.questions, ({ questionCode }) => questionCode).map((question) => ({
      ...question,
      questionText: String(question.questionText ?? ''),
      options: recordsOf(question.options).map((option) => ({
        ...option,
        optionText: String(option.optionText ?? ''),
      })),
      questionTopics: recordsOf(question.questionTopics).map((topic) => ({
        ...topic,
        topicText: cleanTopic(String(topic.topicText ?? '')),
      })),
    })),
  };
}
