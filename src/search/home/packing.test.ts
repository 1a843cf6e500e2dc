/*
 * Checks which places packRows gives for two rows and for all, with a room of 100 and 20 kept for
 * the button.
 */
import { packRows } from './packing';

// With 60, 50, 40 and 30, the first row takes 60 and 40; the second has 80 and takes 50 and 30.
test.each([
  ['all fit', [40, 40, 40], [0, 1, 2], [0, 1, 2]],
  ['none', [], [], []],
  ['a wide one makes room for later ones', [60, 50, 40, 30], [0, 2, 1, 3], [0, 2, 1, 3]],
  ['the second row leaves room for the button', [100, 90, 80], [0, 2], [0, 1, 2]],
  ['one is wider than any row', [130, 40], [1], [1, 0]],
])('%s', (_, widths, firstTwoRows, whole) =>
  expect(packRows(widths, 100, 20)).toEqual({ firstTwoRows, whole }),
);
