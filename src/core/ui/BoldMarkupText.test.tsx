import { render } from '@testing-library/react';
import { BoldMarkupText } from './BoldMarkupText';
import { fontFamily } from './sizes';

test.each([
  ['On the <bold>Code<bold> page', ['Code']],
  ['No marker', []],
  ['Left <bold>open', ['open']],
])('%s', (text, bold) => {
  const { container } = render(<BoldMarkupText text={text} />);
  expect(container.textContent).toBe(text.replaceAll('<bold>', ''));
  const pieces = [...container.querySelectorAll('span, div')].filter(
    (piece) => getComputedStyle(piece).fontFamily === fontFamily.bold,
  );
  expect(pieces.map((piece) => piece.textContent)).toEqual(bold);
});
