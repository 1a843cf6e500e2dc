/*
 * Plays the servers' answers to the version check and reads from the store which dialog it opened.
 * The helper check sets the edition up, swaps axios.get for a table of answers and starts
 * checkNewVersion; followOffer goes on from there and presses the dialog's button. The module
 * under test keeps its last dialog and its check numbers between tests, and the remote text is
 * kept for a while too, so the tests share a clock that moves ahead. The last group leaves a
 * forced dialog open and changes the answers beneath it.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import axios from 'axios';
import { Platform } from 'react-native';
import { buildConfig } from '@/core/edition';
import { language } from '@/core/language';
import { hide, holdDialog, modals, show } from '@/core/modal';
import { store } from '@/core/store';
import { openAddress } from '@/platform/opener';
import { drawPart } from '@/testing/openScreen';
import { checkNewVersion, isLower } from './updateCheck';

// The installed version in these tests: '1.9' equals it, while '1.10.0' and '2' are higher.
jest.mock('@/platform/appInfo', () => ({ appVersion: '1.9.0' }));
jest.mock('@/platform/opener', () => ({ openAddress: jest.fn(async () => true) }));

/**
 * Jest lifts jest.mock above the other statements and lets its factory use outside variables only
 * when their names begin with mock. The arrow around the call puts off reading this one until a
 * check runs.
 */
const mockAskPlayStore = jest.fn();
jest.mock('expo-in-app-updates', () => ({ checkForUpdate: () => mockAskPlayStore() }));
// The tests run as a browser; Android has a form of its own.
const mockForm = () => (Platform.OS === 'android' ? '.android' : '');
jest.mock('@/platform/appStore', () => ({
  isUpdateInStore: (...given: unknown[]) => {
    return jest.requireActual(`../../platform/appStore${mockForm()}.ts`).isUpdateInStore(...given);
  },
}));

/**
 * The slash at the end is needed, as versionAt joins version.txt straight to it.
 */
const page = 'https://downloads.test/app/';
const config = {
  bundleId: buildConfig.bundleId,
  appId: '',
  apkOnFtp: '1',
  skipVersionCheck: '',
  skipForceUpdate: '',
  storeLookupUrl: 'https://store.test/lookup',
  remoteConfigUrl: 'https://config.test/',
};

/** What the check shows when the servers answer so. */
async function check(
  answers: Record<string, unknown>,
  changes: Partial<typeof config> = {},
  hasPage = true,
) {
  // The full set goes in before the changes, so what one row changed doesn't last into the next.
  Object.assign(buildConfig, config, changes);
  if (hasPage) buildConfig.updateAddresses[buildConfig.bundleId] = page;
  else delete buildConfig.updateAddresses[buildConfig.bundleId];
  // An address without an answer fails, as a dead network would. An Error in the table is thrown
  // as it stands, which is how a moved file reaches the catch in versionAt.
  const get = jest.spyOn(axios, 'get').mockImplementation(async (address) => {
    const data = answers[address];
    if (data === undefined) throw new Error('no answer');
    if (data instanceof Error) throw data;
    return { data };
  });
  // A dialog left by the row before would otherwise be taken for this one's result.
  store.dispatch(hide());
  checkNewVersion();
  // checkNewVersion returns no promise to wait for. Its chain of awaits moves on by microtasks,
  // and twenty turns let it come to its end while the fake timers stand still.
  for (let turn = 0; turn < 20; turn++) await Promise.resolve();
  return { shown: store.getState().modal.modalType, asked: get.mock.calls.map(([url]) => url) };
}

const versionFile = `${page}version.txt`;
/**
 * Only the exact text 'true' demands an update; 'false' and '' both lead to an offer.
 */
const remote = (force: string) => ({ 'https://config.test/': { force_to_update: force } });
const moved = (location: string) =>
  Object.assign(new Error('moved'), { response: { headers: { location } } });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Fake timers start from the real time again in each test, so adding a fixed minute would put the
 * tests at about the same moment, within the time that the remote text is kept. The count grows
 * over the whole file instead.
 */
let minute = 0;
// The last column is the dialog's kind: 15 is modals.info, 46 is modals.forcedUpdate and null is
// none. For ' 1.10.0\n' the text is trimmed, the first parts are equal, and 9 - 10 is below 0, so
// the update is offered. An error page makes isLower throw, which ends the check without a dialog.
test.each([
  ['the same version', { [versionFile]: '1.9' }, {}, null],
  ['a newer one', { [versionFile]: ' 1.10.0\n', ...remote('false') }, {}, 15],
  ['a newer one that is demanded', { [versionFile]: '2', ...remote('true') }, {}, 46],
  [
    'a demand that the edition softens',
    { [versionFile]: '2', ...remote('true') },
    { skipForceUpdate: 'true' },
    15,
  ],
  ['no remote configuration', { [versionFile]: '2' }, {}, null],
  ['an error page', { [versionFile]: '<html>2.0</html>', ...remote('true') }, {}, null],
  ['no answer', remote('true'), {}, null],
  [
    'a file that has moved',
    { [versionFile]: moved('/new.txt'), 'https://downloads.test/new.txt': '2', ...remote('') },
    {},
    15,
  ],
  [
    'a newer one in the store',
    { 'https://store.test/lookup': { results: [{ version: '2.0' }] }, ...remote('') },
    { apkOnFtp: '' },
    15,
  ],
  ['an app that the store lacks', { 'https://store.test/lookup': {} }, { apkOnFtp: '' }, null],
  ['no check wanted', { [versionFile]: '2', ...remote('') }, { skipVersionCheck: '1' }, null],
])('%s', async (_, answers, changes, expected) => {
  // What the maker said a minute ago may have changed.
  jest.setSystemTime(Date.now() + ++minute * 60_000);
  expect((await check(answers, changes)).shown).toBe(expected);
});

describe('on a phone', () => {
  // Gives Platform.OS its own value back, which the tests here replace.
  afterEach(() => jest.restoreAllMocks());

  /** Where the dialog's button leads; nowhere when nothing is shown. */
  async function followOffer(...given: Parameters<typeof check>) {
    jest.setSystemTime(Date.now() + ++minute * 60_000);
    // Without this, lastCall could be the address that an earlier row opened.
    jest.mocked(openAddress).mockClear();
    drawPart();
    const { shown } = await act(() => check(...given));
    if (shown === null) return null;
    // getByText throws when the text is missing, so this line is a check in itself.
    screen.getByText(language.downloadToClick);
    await act(async () => void fireEvent.click(screen.getByText(language.ok)));
    // Time for the button's work to end: the address is opened, then showUpdateModal reads the
    // remote text again and shows the dialog once more.
    await act(() => jest.advanceTimersByTimeAsync(1000));
    // Who comes back without the new version finds it again.
    expect(store.getState().modal.modalType).toBe(modals.info);
    return jest.mocked(openAddress).mock.lastCall?.[0];
  }
  const inAppStore = (version: string) => ({
    [config.storeLookupUrl]: { results: [{ version }] },
    ...remote('false'),
  });

  // A store that fails ends like one that says no: checkNewVersion swallows the rejection and
  // nothing is shown.
  test.each([
    [
      'says yes',
      async () => ({ updateAvailable: true, storeVersion: '7' }),
      `https://play.google.com/store/apps/details?id=${config.bundleId}`,
    ],
    ['says no', async () => ({ updateAvailable: false }), null],
    ['fails', () => Promise.reject(new Error('Failed to check for updates')), null],
  ])("Android's store %s", async (_, answer, address) => {
    jest.replaceProperty(Platform, 'OS', 'android');
    mockAskPlayStore.mockReset().mockImplementation(answer);
    // What the iPhones' store has doesn't count.
    expect(await followOffer(inAppStore('2.0'), { apkOnFtp: '' })).toBe(address);
    // Once, even after the return to the dialog: the button calls showUpdateModal with the address
    // it has and doesn't look for an update again.
    expect(mockAskPlayStore).toHaveBeenCalledTimes(1);
  });

  // On iOS a download page goes before the store: in the last row the store has only 1.9, but
  // version.txt says 2, so the page is offered. Without an appId there is no store address, and so
  // no dialog even for 1.10.
  test.each([
    ['a newer version', '1.10', '123', false, 'https://apps.apple.com/app/id123'],
    ['the same version', '1.9', '123', false, null],
    ['an edition without its number', '1.10', '', false, null],
    ['an edition with a download page', '1.9', '123', true, page],
  ])("the iPhones' store and %s", async (_, version, appId, hasPage, address) => {
    jest.replaceProperty(Platform, 'OS', 'ios');
    const answers = { ...inAppStore(version), [versionFile]: '2' };
    expect(await followOffer(answers, { appId }, hasPage)).toBe(address);
  });
});

// In '1.9.9' and '1.10' the second parts decide, 9 against 10, where a comparison as text would
// say the opposite. A missing part is 0, so '1.10' equals '1.10.0'.
test('versions are compared by number, part for part', () => {
  expect(isLower('1.9.9', '1.10')).toBe(true);
  expect(isLower('1.10', '1.10.0')).toBe(false);
  expect(isLower('2', '1.99')).toBe(false);
});

describe('a demanded update', () => {
  const demanded = { [versionFile]: '2', ...remote('true') };
  const shown = () => store.getState().modal.modalType;
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const comeBack = () =>
    act(async () => void document.dispatchEvent(new Event('visibilitychange')));
  // Unlike the answers in check, these are awaited, so a promise can stand in the table and keep a
  // request open.
  const answer = (answers: Record<string, unknown>) =>
    jest.spyOn(axios, 'get').mockImplementation(async (address) => {
      if (!(address in answers)) throw new Error('no answer');
      return { data: await answers[address] };
    });

  /** Somebody is in the middle of a dialog when the demand comes. */
  beforeEach(async () => {
    // The order counts: the other dialog must be open and held before the demand comes, because
    // the tests below expect to find it again beneath the forced one.
    jest.setSystemTime(Date.now() + (minute += 5) * 60_000);
    drawPart();
    await act(async () => void store.dispatch(show(modals.companyCodeInfo)));
    await act(async () => void store.dispatch(holdDialog(store.getState().modal.request!, true)));
    await act(() => check(demanded));
    expect(shown()).toBe(modals.forcedUpdate);
    // The maker's word is kept for half a minute.
    await wait(31_000);
  });

  // Only a readable version that is not newer takes the dialog away. When a request fails or the
  // text is no version, the check ends before takeAnswer, and what is open stays.
  test.each([
    ['goes when the version is taken back', { [versionFile]: '1.9' }, false],
    ['stays while it is demanded', demanded, true],
    ['stays when nobody answers', {}, true],
    ['stays when only the version is told', { [versionFile]: '2' }, true],
    ["stays when a network's page answers", { [versionFile]: '<html>' }, true],
  ])('%s', async (_, answers, stays) => {
    // The same request afterwards shows that the dialog was left alone, not closed and opened
    // again.
    const { request } = store.getState().modal;
    answer(answers);
    await comeBack();
    await wait(0);
    expect(shown()).toBe(stays ? modals.forcedUpdate : modals.companyCodeInfo);
    if (stays) expect(store.getState().modal.request).toBe(request);
  });

  test('becomes an offer, which waits its turn', async () => {
    // The kind changes from forcedUpdate to info, so the old dialog is withdrawn at once, but the
    // new one waits in allDialogsLeft until the company code dialog is closed.
    answer({ [versionFile]: '2', ...remote('false') });
    // Nobody comes back here: the open dialog asks again as time passes.
    await wait(30_000);
    expect(shown()).toBe(modals.companyCodeInfo);
    await act(async () => void store.dispatch(hide(store.getState().modal.request)));
    await wait(0);
    expect(shown()).toBe(modals.info);
  });

  test('does not return with an old answer', async () => {
    // The promise below runs its function at once, so answerLate is the real one before anything
    // calls it.
    let answerLate = (_: string) => {};
    answer({ ...demanded, [versionFile]: new Promise<string>((done) => (answerLate = done)) });
    await comeBack();
    answer({ [versionFile]: '1.9' });
    await comeBack();
    // The first check reads force_to_update only after its version has come, so the demand must be
    // back in the table before answerLate. With numbers 5 and 6 for the two checks, 6 has answered
    // already, and takeAnswer(5) refuses the late demand.
    answer(demanded);
    answerLate('2');
    await wait(0);
    expect(shown()).toBe(modals.companyCodeInfo);
  });
});
