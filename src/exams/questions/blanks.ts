import { Colors } from '@/core/ui';
import type { ExamAnswer, ExamResultQuestion } from '../records';
import { asMarkup, typedIn } from './typedText';

type Blanks = NonNullable<ExamAnswer['blanks']>;

/** The question's text with a field for each blank, encoded as the text around it is. */
export function withBlanks(questionText: string, blanks: Blanks, background: string): string {
  const style = `color:${Colors.unitTouchableTextColor};background-color:${background};`;
  const blank = (place: number) =>
    `&lt;span onclick="gapFillingBlankClicked(${place})" style="${style}"&gt;${asMarkup(blanks[place] || '____________')}&lt;/span&gt;`;
  return questionText.split('#[]').reduce((text, rest, count) => text + blank(count - 1) + rest);
}

/** The question's text with the user's answers, each between quotes. */
export const withAnswers = ({ title, options }: ExamResultQuestion): string =>
  options.reduce(
    (text, option) =>
      text.replace(`#[${option.id}]`, () => `'${option.input ? asMarkup(typedIn(option)) : ' '}'`),
    title,
  );

/** The blanks before one that was never filled stay empty places. */
export function fillBlank(blanks: Blanks, place: number, text: string): Blanks {
  const filled = [...blanks];
  filled[place] = text;
  return filled;
}
