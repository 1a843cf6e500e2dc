import { pageInView } from './pages';

test.each([
  [0, 1],
  [34, 1],
  [50, undefined],
  [66, 2],
  [100, 2],
  [164, undefined],
  [200, 3],
  // The list gives way a little beyond its ends.
  [-30, 1],
  [230, 3],
])('at %i of a page of 100, page %s is in view', (offset, id) => {
  expect(pageInView(offset, 100)).toBe(id);
});
