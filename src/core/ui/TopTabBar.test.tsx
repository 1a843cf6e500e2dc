import { render, screen, waitFor } from '@testing-library/react';
import { Text } from './Text';
import { TopTabBar } from './TopTabBar';

jest.mock('@/platform/gradient', () => ({ LinearGradient: () => <i data-testid="fade" /> }));

/** Tells at once how wide everything is that asks for it. */
window.ResizeObserver = class {
  constructor(private readonly tell: ResizeObserverCallback) {}
  observe = (target: Element) => this.tell([{ target } as ResizeObserverEntry], this);
  unobserve() {}
  disconnect() {}
};
let rowWidth = 0;
const screenWidth = 412;
jest.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockImplementation(function (
  this: HTMLElement,
) {
  return this.getAttribute('role') === 'tablist' ? screenWidth : rowWidth;
});

test.each([
  ['that just fits ends clearly', screenWidth, 0],
  ['that is wider fades out', screenWidth + 60, 1],
])('a row of tabs %s', async (_, width, fades) => {
  rowWidth = width;
  render(<TopTabBar tabData={[{ index: 0 }]} renderItem={() => <Text>All</Text>} />);
  await waitFor(() => expect(screen.queryAllByTestId('fade')).toHaveLength(fades));
});
