import { act, renderHook } from '@testing-library/react';
import { languageTypes, setLanguage, textsReady } from '../../language';
import { usePickerWording } from './usePickerWording';

test.each([
  ['spanish', 'julio'],
  ['german', 'Juli'],
  ['serbian', 'јул'],
  ['arabic', 'جويلية'],
  ['chinese', '七月'],
] as const)('an open calendar speaks %s when the app does', async (word, july) => {
  setLanguage(languageTypes.english);
  const { result } = renderHook(usePickerWording);
  await act(async () => {
    setLanguage(languageTypes[word]);
    await textsReady;
  });
  const format = new Intl.DateTimeFormat(result.current.locale, { month: 'long' });
  expect(format.format(new Date(2026, 6, 5))).toBe(july);
});
