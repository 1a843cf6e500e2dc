/*
 * Cuts the answer string of a finished exam into codes by question and grades them against the
 * right answers of the paper. scoreOf looks up the entries of each question, lets isRight compare
 * them by kind, and turns the number of right ones into a whole percentage.
 */
import type { Unit } from '../company/courses/model';
import { questionsOf, type Asked } from './paper';

/** What was answered to a question: codes, each with its text or its match where it has one. */
export type Given = [code: number, value?: string][];

/** By question code. */
export const readAnswers = (answers: string): Map<number, Given> =>
  new Map(
    answers
      .split('<dis>')
      .slice(0, -1)
      .map((answer) => {
        // "7<ic>701<es>legs" becomes 7 with [[701, "legs"]]. Without "<es>" the value is
        // undefined, which marks a plain choice.
        const [question, ...entries] = answer.split('<ic>');
        const given = entries.map((entry): Given[number] => {
          const [code, value] = entry.split('<es>');
          return [Number(code), value];
        });
        return [Number(question), given];
      }),
  );

const same = (one: string[], other: string[]) =>
  JSON.stringify([...one].sort()) === JSON.stringify([...other].sort());

/**
 * True for an empty list too; a chosen option has no value and so isn't empty.
 */
export const isEmpty = (given: Given): boolean => given.every(([, value]) => value === '');

/** An open answer counts as right: a person would read it. */
export function isRight({ question, record: { options } }: Asked, given: Given): boolean {
  if (isEmpty(given)) return false;
  const codes = options.map(({ optionCode }) => optionCode);
  const values = given.map(([, value]) => value ?? '');
  switch (question.kind) {
    case 'classic':
      return true;
    case 'gapFilling':
      return question.right.every(
        (text, place) => text.toLowerCase() === values[place]?.toLowerCase(),
      );
    case 'matching':
      // The right side is listed in reverse, so the places of partners add up to the last place:
      // of six options, 0 belongs to 5 and 1 to 4.
      return (
        given.length === question.pairs.length &&
        given.every(
          ([left, right]) =>
            codes.indexOf(left) + codes.indexOf(Number(right)) === codes.length - 1,
        )
      );
    default:
      return same(
        given.map(([code]) => String(code)),
        question.right.map((place) => String(codes[place])),
      );
  }
}

/** Of 100. */
export function scoreOf(unit: Unit, answers: string): number {
  const given = readAnswers(answers);
  const asked = questionsOf(unit);
  const right = asked.filter((one) => isRight(one, given.get(one.record.questionCode) ?? []));
  // Five right of eight are 62.5, rounded to 63.
  return Math.round((100 * right.length) / asked.length);
}
