import { catalogFiles, type CatalogFile } from '@/l10n/files';
import { english, englishOthers } from '@/l10n/english';
import { turkish } from '@/l10n/turkish';
import { store } from '../store';
import { hide } from '../store/modal';
import { changeLanguage } from '../store/settings';
import { chooseLanguage } from './chooseLanguage';
import {
  getElementText,
  getLanguageName,
  language,
  languageTypes,
  setLanguage,
  textsReady,
} from '.';

const { german, polish, greek, dutch, persian } = languageTypes;

type Word = 'german' | 'polish' | 'greek' | 'dutch' | 'persian';
/** A catalog whose file arrives, or fails, when the test says so. */
function serve(word: Word) {
  const answers: ((file?: object) => void)[] = [];
  const load = jest.fn(
    () =>
      new Promise<object>((resolve, reject) =>
        answers.push((file) => (file ? resolve(file) : reject(new Error('offline')))),
      ),
  );
  Object.assign(catalogFiles, { [word]: load });
  const file = { [word]: { ...english, back: word }, [`${word}Others`]: englishOthers };
  const settle = async (answer?: object) => {
    answers.shift()?.(answer);
    await jest.advanceTimersByTimeAsync(0);
  };
  return { load, arrive: () => settle(file as Partial<CatalogFile>), fail: () => settle() };
}

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(hide());
  store.dispatch(changeLanguage(languageTypes.turkish));
  setLanguage(languageTypes.turkish);
});
afterEach(() => jest.useRealTimers());

const stored = () => store.getState().settings.language;

test('English stands in after 3 s or a failure, until the texts are there', async () => {
  const file = serve('german');
  setLanguage(german);
  const ready = jest.fn();
  void textsReady?.then(ready);
  await jest.advanceTimersByTimeAsync(2900);
  expect([ready.mock.calls.length, language.back]).toEqual([0, turkish.back]);
  await jest.advanceTimersByTimeAsync(200);
  expect([ready.mock.calls.length, language.back]).toEqual([1, english.back]);
  expect([getLanguageName(german), getElementText(german)]).toEqual(['Deutsch', 'Deutsch']);
  // The request that is still on its way, and the one that asks again for the same file.
  await file.fail();
  await file.fail();
  await jest.advanceTimersByTimeAsync(2000);
  await file.arrive();
  expect(language.back).toBe('german');
});

test('a choice takes effect with its texts, and the latest wins', async () => {
  const [first, second] = [serve('polish'), serve('greek')];
  const choices = [chooseLanguage(polish), chooseLanguage(greek)];
  expect([stored(), language.back]).toEqual([languageTypes.turkish, turkish.back]);
  await second.arrive();
  await first.arrive();
  expect(await Promise.all(choices)).toEqual([false, true]);
  expect([stored(), language.back]).toEqual([greek, 'greek']);
});

test('a failed fetch keeps the language and says so', async () => {
  const file = serve('dutch');
  const choice = chooseLanguage(dutch);
  await file.fail();
  expect(await choice).toBe(false);
  expect([stored(), language.back]).toEqual([languageTypes.turkish, turkish.back]);
  expect(store.getState().modal).toMatchObject({
    modalType: 2,
    data: { text: turkish.internetError },
  });
});

test('a sign-out comes before a choice that still waits', async () => {
  const file = serve('persian');
  const choice = chooseLanguage(persian);
  setLanguage(languageTypes.english);
  await file.arrive();
  expect(await choice).toBe(false);
  expect(language.back).toBe(english.back);
});
