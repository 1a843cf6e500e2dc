import { languageTypeFromLocal, languageTypes } from '@/core/language/languages';

const mockLocales = jest.fn();
jest.mock('expo-localization', () => ({ getLocales: () => mockLocales() }));

// The tests run as a browser; this is the phones' form.
const { deviceLanguageCode }: typeof import('./locale') = jest.requireActual('./locale.ts');

test.each([
  ['in', languageTypes.indonesian],
  ['id', languageTypes.indonesian],
  ['yue', languageTypes.chinese],
  ['tr', languageTypes.turkish],
])('a phone that says %s is understood', (languageCode, language) => {
  mockLocales.mockReturnValue([{ languageCode }]);
  expect(languageTypeFromLocal[deviceLanguageCode()!]).toBe(language);
});
