/*
 * Checks where the pager's forward button disappears, with a fixed layout in which three positions
 * are seen at least in part. `count` is shared with MainScreen, so each test sets it before it
 * opens the screen.
 */
import { fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import { openScreen } from '@/testing/openScreen';
import { RtlCardPager } from './RtlCardPager';

/** Two whole cards and a part of the third. */
jest.mock('./strip', () => ({
  ...jest.requireActual('./strip'),
  useStrip: () => ({ positionWidth: 90, step: 100, inView: 3 }),
}));

const onFocus = jest.fn();
let count = 0;
const MainScreen = () => (
  <RtlCardPager count={count} height={100} renderPosition={() => <i />} onFocus={onFocus} />
);
registerFeatures([{ screens: { MainScreen } }]);

const forward = () => screen.queryByRole('button', { name: language.forward });

// With four cards `last` is 2: the first click goes to 1, the second straight to 3.
test('it goes no further than the last card', () => {
  count = 4;
  openScreen('MainScreen');
  fireEvent.click(forward()!);
  fireEvent.click(forward()!);
  expect(forward()).toBeNull();
  expect(onFocus).toHaveBeenLastCalledWith(3);
});

// Here `last` is 0, where the pager already stands.
test('a wide window that shows all cards has nothing to turn', () => {
  count = 2;
  openScreen('MainScreen');
  expect(forward()).toBeNull();
});
