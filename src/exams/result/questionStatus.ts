import { examSuccessStatus as status } from '@/core/enumerations';
import { language } from '@/core/language';
import { figures } from '@/core/text';
import { Colors } from '@/core/ui';
import type { ExamResultQuestion } from '../records';

/** How a question was answered; without a colour it is that of other texts. */
export function questionStatus(question: ExamResultQuestion): { text: string; color?: string } {
  const [right, wrong] = [Colors.successfulBgColor, Colors.unsuccessfulBgColor];
  if (question.status === status.correct) return { text: language.correct, color: right };
  if (question.status === status.wrong) return { text: language.wrong, color: wrong };
  if (question.status === status.empty) return { text: language.emptyAnswer };
  if (!question.score) return { text: '' };
  const { score, outOf } = question.score;
  const text = figures(`${score} / ${outOf}`);
  if (score === 0) return { text, color: wrong };
  return { text, color: score === outOf ? right : undefined };
}
