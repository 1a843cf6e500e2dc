import { clockText } from './durations';
import { figures, isTurnedAround, towardsEnd, withCommas, withDashes } from './direction';

jest.mock('@/platform/direction', () => ({ isRTL: true }));

test('what is joined runs from right to left, also when it begins with a foreign word or a number', () => {
  expect(withDashes(['PDF', '', '15 د'])).toBe('\u200fPDF - \u200f15 د');
  expect(withDashes(['30.11.2026', '30.12.2026'])).toBe('\u200f30.11.2026 - \u200f30.12.2026');
  expect(withCommas(['ملف', null, 'فيديو'])).toBe('\u200fملف، \u200fفيديو');
  expect(withDashes([undefined, ''])).toBe('');
});

test('figures that belong together keep their order within a text', () => {
  expect(figures('4 / 6')).toBe('\u20664 / 6\u2069');
  expect(clockText(725)).toBe('\u206612 : 05\u2069');
});

test.each([
  ['Ali یک گروه پیشنهاد کرد.', true],
  ['3 أيام', false],
  ['مسح رمز QR', false],
  ['Ben varım!', false],
  [towardsEnd, false],
])('%j would be turned around: %s', (text, expected) => {
  expect(isTurnedAround(text)).toBe(expected);
});
