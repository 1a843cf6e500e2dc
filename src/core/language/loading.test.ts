/*
 * Tests how texts that come over the network take effect: by setting a language, by the user's
 * choice and by fetching ahead. `serve` replaces a catalog's loader with one that waits for the
 * test, and fake timers drive the waits and pauses. The language module and the store keep their
 * state between tests, so each test that serves catalogs uses languages that no other test does.
 */
import { catalogFiles, type CatalogFile } from '@/l10n/files';
import { english, englishNewer, englishOthers } from '@/l10n/english';
import { turkish } from '@/l10n/turkish';
import { hasSpareNetwork } from '@/platform/network';
import { getServerSupportedLanguages } from '@/net/notifications';
import { store } from '../store';
import { hide, modals } from '../store/modal';
import { changeLanguage, setBackendSupportedLanguages } from '../store/settings';
import { chooseLanguage } from './chooseLanguage';
import { configureInitialLanguage } from '../session/initialLanguage';
import { fetchOfferedTexts } from './offered';
import {
  getElementText,
  getLanguageName,
  language,
  languageTypes,
  setLanguage,
  textsReady,
  turkishToUpper,
} from '.';

jest.mock('@/platform/network');
jest.mock('@/net/notifications');

const { german, polish, greek, dutch, persian } = languageTypes;

type Word = 'german' | 'polish' | 'greek' | 'dutch' | 'persian' | 'uzbek' | 'armenian';
/** A catalog whose file arrives, or fails, when the test says so. */
function serve(word: Word) {
  // One entry for each request that is still open; `settle` answers the oldest first.
  const answers: ((file?: object) => void)[] = [];
  const load = jest.fn(
    () =>
      new Promise<object>((resolve, reject) =>
        answers.push((file) => (file ? resolve(file) : reject(new Error('offline')))),
      ),
  );
  // Changes the shared table of loaders, and nothing puts the former loader back.
  Object.assign(catalogFiles, { [word]: load });
  // `back` holds the language's own word, so one look at `language.back` tells whose texts are in
  // use.
  const file = { [word]: { ...english, back: word }, [`${word}Others`]: englishOthers };
  // Without a file the request is rejected. Advancing by 0 ms lets the promise callbacks run
  // before the test goes on.
  const settle = async (answer?: object) => {
    answers.shift()?.(answer);
    await jest.advanceTimersByTimeAsync(0);
  };
  return { load, arrive: () => settle(file as Partial<CatalogFile>), fail: () => settle() };
}

// `setLanguage` doesn't touch the store, so both are set back to Turkish. This also ends a retry
// loop left by the last test, since that runs only while its language is current.
beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(hide());
  store.dispatch(changeLanguage(languageTypes.turkish));
  setLanguage(languageTypes.turkish);
});
afterEach(() => jest.useRealTimers());

const pageLanguage = () => document.documentElement.lang;
const stored = () => store.getState().settings.language;

test('English stands in after 3 s or a failure, until the texts are there', async () => {
  const file = serve('german');
  setLanguage(german);
  const ready = jest.fn();
  void textsReady?.then(ready);
  // 2900 ms and then 200 more fall on either side of the 3000 ms that `setLanguage` gives the
  // texts.
  await jest.advanceTimersByTimeAsync(2900);
  expect([ready.mock.calls.length, language.back]).toEqual([0, turkish.back]);
  await jest.advanceTimersByTimeAsync(200);
  expect([ready.mock.calls.length, language.back]).toEqual([1, english.back]);
  expect(pageLanguage()).toBe('en');
  expect([getLanguageName(german), getElementText(german)]).toEqual(['Deutsch', 'Deutsch']);
  // The request that is still on its way, and the one that asks again for the same file.
  await file.fail();
  await file.fail();
  // After a failure the next request starts only when the retry delay of 2000 ms is over; before
  // that `arrive` would have nothing to answer.
  await jest.advanceTimersByTimeAsync(2000);
  await file.arrive();
  expect([language.back, pageLanguage()]).toEqual(['german', 'de']);
  // This file lacks it.
  expect(language.fullScreen).toBe(englishNewer.fullScreen);
});

test('a choice takes effect with its texts, and the latest wins', async () => {
  const [first, second] = [serve('polish'), serve('greek')];
  const choices = [chooseLanguage(polish), chooseLanguage(greek)];
  expect([stored(), language.back]).toEqual([languageTypes.turkish, turkish.back]);
  // The answers come in reverse order: Polish, chosen first, arrives last and must not replace
  // Greek.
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
  // Unlike `setLanguage`, which puts English in place of missing texts, a failed choice leaves
  // both the stored and the shown language alone.
  expect([stored(), language.back]).toEqual([languageTypes.turkish, turkish.back]);
  expect(store.getState().modal).toMatchObject({
    modalType: modals.error,
    data: { text: turkish.internetError },
  });
});

test('a sign-out comes before a choice that still waits', async () => {
  const file = serve('persian');
  const choice = chooseLanguage(persian);
  // This call raises `languageChanges`, so the Persian texts arrive too late to take effect.
  setLanguage(languageTypes.english);
  await file.arrive();
  expect(await choice).toBe(false);
  expect(language.back).toBe(english.back);
});

const offer = (...codes: string[]) =>
  store.dispatch(
    setBackendSupportedLanguages(codes.map((code) => ({ CultureCode: code, languageType: code }))),
  );

test('what is offered follows one by one, and not where it costs or fails', async () => {
  offer('uz', 'hy');
  const [first, second] = [serve('uzbek'), serve('armenian')];
  const calls = () => [first.load.mock.calls.length, second.load.mock.calls.length];
  const follow = async () => {
    void fetchOfferedTexts();
    // A minute covers the head start of 4000 ms and the pauses. The fetching itself isn't awaited,
    // because it stays pending until the test answers its request.
    await jest.advanceTimersByTimeAsync(60_000);
  };
  jest.mocked(hasSpareNetwork).mockResolvedValue(false);
  await follow();
  expect(calls()).toEqual([0, 0]);
  jest.mocked(hasSpareNetwork).mockResolvedValue(true);
  await follow();
  await first.fail();
  await jest.advanceTimersByTimeAsync(60_000);
  // The failure ended the whole round, so Armenian isn't asked for even a minute later.
  expect(calls()).toEqual([1, 0]);
  await follow();
  // A new round begins again with Uzbek, which is still missing.
  expect(calls()).toEqual([2, 0]);
  await first.arrive();
  // Longer than the pause of 500 ms between two catalogs.
  await jest.advanceTimersByTimeAsync(1000);
  expect(calls()).toEqual([2, 1]);
});

test('a server that cannot be asked leaves the languages that it offered', async () => {
  offer('tr', 'de');
  const known = store.getState().settings.backendSupportedLanguages;
  jest.mocked(getServerSupportedLanguages).mockRejectedValueOnce(new Error('offline'));
  await configureInitialLanguage();
  expect(store.getState().settings.backendSupportedLanguages).toEqual(known);
  // An empty list is an answer too and replaces the known one, unlike a failed request.
  jest.mocked(getServerSupportedLanguages).mockResolvedValueOnce({ data: [] });
  await configureInitialLanguage();
  expect(store.getState().settings.backendSupportedLanguages).toEqual([]);
});

// "ά" first becomes "Ά"; splitting off its accent then leaves "Α".
test('Greek capitals bear no accents', () => {
  expect(turkishToUpper('Όλες οι ομάδες')).toBe('ΟΛΕΣ ΟΙ ΟΜΑΔΕΣ');
});
