import { tooltipPlacementTypes as at } from '../enumerations';
import { fitPlacement } from './tooltipPlacement';

type Name = keyof typeof at;
const window = { width: 390, height: 844 };

const cases: [from: Name, x: number, y: number, to: Name][] = [
  ['leftTop', 300, 400, 'leftTop'],
  ['leftTop', 300, 100, 'leftBottom'],
  ['rightTop', 100, 100, 'rightBottom'],
  ['rightBottom', 100, 800, 'rightTop'],
  ['rightTop', 290, 400, 'leftTop'],
  ['leftTop', 150, 400, 'rightTop'],
  ['leftBottom', 150, 400, 'rightBottom'],
  ['leftTop', 150, 100, 'rightBottom'],
];

test.each(cases)('%s tapped at %i, %i opens %s', (from, x, y, to) => {
  const fit = (tapX: number, rightToLeft: boolean) =>
    fitPlacement(at[from], { x: tapX, y }, { window, bubbleWidth: 200, rightToLeft });
  expect(fit(x, false)).toBe(at[to]);
  expect(fit(window.width - x, true)).toBe(at[to]);
});
