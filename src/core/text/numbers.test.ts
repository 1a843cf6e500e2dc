import { setLanguage } from '../language';
import * as numbers from './numbers';

beforeEach(() => setLanguage(1));

test.each([
  [90, 2, 90],
  [85.96, 1, 86],
  [85.25, undefined, 85.3],
  [85.1, 2, 85.1],
  [90.4, 0, 90],
  [null, 1, null],
])('the score %s with %s decimals reads %s', (score, decimals, expected) => {
  expect(numbers.convertAchievedPoint(score, decimals)).toBe(expected);
});

test.each([
  [3.456, '3.46'],
  [3.5, '3.50'],
  [3.004, 3],
  [7, 7],
])('%s with two decimals or none: %s', (value, expected) => {
  expect(numbers.formatToTwoDecimalsOrInt(value)).toBe(expected);
});

test('the percent sign follows the number in English, not in Turkish or Armenian', () => {
  const places = [1, 0, 24].map((id) => {
    setLanguage(id);
    return numbers.getPercentagePositionIsEnd();
  });
  expect(places).toEqual([true, false, false]);
});

test('a share of the calls is chosen', () => {
  const random = jest.spyOn(Math, 'random').mockReturnValue(0.25);
  expect([25, '26'].map(numbers.probabilityPercentage)).toEqual([false, true]);
  random.mockRestore();
});
