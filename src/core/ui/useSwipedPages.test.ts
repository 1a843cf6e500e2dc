import { pageInView } from './useSwipedPages';

test.each([
  [0, 0],
  [34, 0],
  [50, undefined],
  [66, 1],
  [100, 1],
  [164, undefined],
  [200, 2],
  // The list gives way a little beyond its ends.
  [-30, 0],
  [230, 2],
])('at %i of a page of 100, page %s is in view', (offset, index) => {
  expect(pageInView(offset, 100, 3)).toBe(index);
});
