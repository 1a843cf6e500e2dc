import { Fragment } from 'react';
import type { TextProps } from 'react-native';
import { towardsEnd } from '../text/direction';
import { spaced } from '../text/sentence';
import { fontFamily } from './sizes';
import { Text } from './Text';

export type Sentence = Partial<Record<`part${1 | 2 | 3 | 4 | 5}`, string>>;

/** The sentence that says a number between its two pieces. */
export const aroundNumber = (text: { part1: string; part2: string }, count: number): Sentence => ({
  part1: text.part1,
  part2: String(count),
  part3: text.part2,
});

interface Props {
  text: Sentence;
  /** How the emphasised parts differ from the others: by a face of their own, or as links. */
  emphasis?: TextProps;
}

const heavy: TextProps = { style: { fontFamily: fontFamily.heavy } };

/** A sentence of the catalog for inside a text, its second and fourth part emphasised. */
export function PartedText({ text, emphasis = heavy }: Props) {
  const pieces = spaced([text.part1, text.part2, text.part3, text.part4, text.part5]);
  const sentence = pieces.map((piece, index) => {
    if (index % 2 === 0 || !piece) return piece;
    const words = piece.trimStart();
    return (
      <Fragment key={index}>
        {words !== piece && ' '}
        <Text {...emphasis}>{words}</Text>
      </Fragment>
    );
  });
  return [towardsEnd, ...sentence];
}
