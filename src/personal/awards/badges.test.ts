/*
 * Checks the arithmetic behind the badges and their ring without drawing anything.
 */
import { colorAt, gradientsOf, segmentsOf } from './ringShape';
import { badgesOf, percentOf } from './shares';

// 29 of 100 gives 28, because 29 / 100 * 100 is slightly below 29 in floating point and is then
// rounded down. A whole of 0 gives 0 instead of a division by zero.
test.each([
  [2, 3, 66],
  [29, 100, 28],
  [12, 12, 100],
  [13, 12, 100],
  [0, 0, 0],
  [3, 0, 0],
])('%i of %i are %i percent', (part, whole, percent) => {
  expect(percentOf(part, whole)).toBe(percent);
});

// 33 percent of 16 is 5.28, so six segments, the last one cut short at 118.8 degrees.
test.each([
  [0, 0, undefined],
  [25, 4, 90],
  [33, 6, 118.8],
  [66, 11, 237.6],
  [100, 16, 360],
])('a ring filled to %i percent has %i segments and ends at %s degrees', (fill, count, end) => {
  const segments = segmentsOf(fill, 16);
  expect(segments).toHaveLength(count);
  const last = segments.at(-1);
  expect(last && (last.to * 180) / Math.PI).toEqual(end && expect.closeTo(end, 5));
});

test('each gradient goes on where the one before it ended', () => {
  const [beginColor, endColor] = ['#2DDFFF', '#b7df2d'];
  const gradients = gradientsOf({ size: 100, width: 2, segments: 16, beginColor, endColor });
  gradients.slice(1).forEach(({ from }, place) => expect(from).toEqual(gradients[place]!.to));
  expect(gradients[0]!.from.color).toBe('#2ddfff');
  expect(gradients[15]!.to.color).toBe('#b7df2d');
  // Halves round up: 127.5 becomes 128, which is 80 in hex.
  expect(colorAt('#000000', '#ff0103', 0.5)).toBe('#800102');
});

test('badges are found by their ids, in their own order', () => {
  const badges = ['1', '2', '3'].map((id) => ({ id, title: '', causes: [] }));
  expect(badgesOf(badges, ['3', '2', '99']).map(({ id }) => id)).toEqual(['2', '3']);
});
