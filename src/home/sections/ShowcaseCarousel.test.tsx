/*
 * Checks when the carousel turns by itself, using fake timers. The strip is replaced by a button
 * that shows its position and, when clicked, reports position 2 as a swipe would. The fake timers
 * have to be in place before the screen opens, because the carousel starts its first timer then.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { openScreen } from '@/testing/openScreen';
import { ShowcaseCarousel } from './ShowcaseCarousel';
import type { StripProps } from './strip';

jest.mock('./CardStrip', () => ({
  CardStrip: ({ position, onFocus }: StripProps) => (
    <button onClick={() => onFocus?.(2)}>{`at ${position}`}</button>
  ),
}));

const banners = ['a', 'b', 'c'].map((bannerUrl) => ({ bannerUrl }));
const MainScreen = () => <ShowcaseCarousel data={banners} onPressItem={() => undefined} />;
registerFeatures([{ screens: { MainScreen } }]);
const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

beforeEach(() => {
  jest.useFakeTimers();
  openScreen('MainScreen');
});
afterEach(() => jest.useRealTimers());

// The swipe comes 10 seconds after the first turn. Fourteen seconds later nothing has moved, and
// at 15 the last of three banners gives way to the first.
test('a banner follows every 15 seconds, counted anew from a swipe', async () => {
  await wait(14);
  screen.getByText('at 0');
  await wait(1);
  screen.getByText('at 1');
  await wait(10);
  fireEvent.click(screen.getByText('at 1'));
  await wait(14);
  screen.getByText('at 2');
  await wait(1);
  screen.getByText('at 0');
});

// A minute would be time for four turns; after the release a full 15 seconds pass again.
test('they stop while one is touched', async () => {
  const strip = screen.getByText('at 0');
  const changedTouches = [{ identifier: 0, target: strip }];
  fireEvent.touchStart(strip, { changedTouches });
  await wait(60);
  screen.getByText('at 0');
  fireEvent.touchEnd(strip, { changedTouches });
  await wait(15);
  screen.getByText('at 1');
});
