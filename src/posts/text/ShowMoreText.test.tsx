import { act, fireEvent, screen } from '@testing-library/react';
import { language } from '@/core/language';
import { drawPart } from '@/testing/openScreen';
import { bodyLineHeight, ShowMoreText } from './ShowMoreText';

jest.mock('@/platform/screen', () => ({
  ...jest.requireActual('@/platform/screen'),
  designWidth: 375,
}));

/** This browser lays nothing out: the test says how high the text has become. */
function layOut(container: HTMLElement, lines: number) {
  type Measured = Element & { __reactLayoutHandler?: (event: object) => void };
  const layout = { height: lines * bodyLineHeight };
  act(() => {
    for (const element of container.querySelectorAll<Measured>('*'))
      element.__reactLayoutHandler?.({ nativeEvent: { layout } });
  });
}

test('only a text of more than four lines can be unfolded, and folded again', () => {
  const { container } = drawPart(<ShowMoreText text="long" />);
  layOut(container, 4);
  expect(screen.queryByRole('button')).toBeNull();
  layOut(container, 5);
  const button = screen.getByRole('button', { name: language.showMore });
  fireEvent.click(button);
  expect([button.textContent, button.getAttribute('aria-expanded')]).toEqual([
    language.seeLess,
    'true',
  ]);
  fireEvent.click(button);
  expect(button.textContent).toBe(language.showMore);
});
