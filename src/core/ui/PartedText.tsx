import { Fragment } from 'react';
import { fontFamily } from './sizes';
import { Text } from './Text';

export type Sentence = Partial<Record<`part${1 | 2 | 3 | 4 | 5}`, string>>;

const numbers = [1, 2, 3, 4, 5] as const;

/**
 * A sentence of the catalog for inside a text, its second and fourth part emphasised. Some parts
 * bring their own blanks and some don't: between two words stands one, before a full stop none.
 */
export function PartedText({ text }: { text: Sentence }) {
  const parts = numbers
    .map((number) => ({
      part: text[`part${number}`]?.trim().replace(/\s+(?=[.,])/g, '') ?? '',
      strong: number % 2 === 0,
    }))
    .filter(({ part }) => part);
  return parts.map(({ part, strong }, index) => (
    <Fragment key={index}>
      {index > 0 && !/^[.,]/.test(part) && ' '}
      {strong ? <Text style={{ fontFamily: fontFamily.heavy }}>{part}</Text> : part}
    </Fragment>
  ));
}
