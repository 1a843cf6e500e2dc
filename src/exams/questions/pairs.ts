import type { ExamAnswer, ExamOption } from '../records';

export type Pairs = NonNullable<ExamAnswer['pairs']>;

/** The first half of the options stands left; the odd one too. */
export function sidesOf<Option>(options: readonly Option[]): [left: Option[], right: Option[]] {
  const half = Math.ceil(options.length / 2);
  return [options.slice(0, half), options.slice(half)];
}

/** Pairs stand in the order of the left options, whenever they were made. */
export const withPair = (pairs: Pairs, [left, right]: Pairs[number], options: ExamOption[]) => {
  const place = ([code]: Pairs[number]) =>
    options.findIndex(({ optionCode }) => optionCode === code);
  return [...pairs, [left, right] as Pairs[number]].sort((a, b) => place(a) - place(b));
};

export const withoutPair = (pairs: Pairs, left: number): Pairs =>
  pairs.filter(([code]) => code !== left);

/** For the exam's log. */
export const pairsText = (pairs: Pairs): string => pairs.map((pair) => pair.join('-')).join(',');
