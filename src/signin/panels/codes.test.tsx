/*
 * Drives the two panels that take a typed code, against fake servers and a fake clock. A test sets
 * the answers by route, draws a panel, types with `enter`, and then reads the modal in the store,
 * where the outcome is told. The clock, the recorded calls and the servers are renewed by
 * `beforeEach`, but the store is not: `enter` hides whatever dialog was left open. The tests for
 * one-time passwords must call `askOneTimePassword` before they draw, since the panel goes on from
 * what that request left behind.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { editionConfig } from '@/core/edition';
import { language } from '@/core/language';
import { hide, modals, type DataOf } from '@/core/modal';
import { loggedIn } from '@/core/session/start';
import { store } from '@/core/store';
import { setReCaptchaToken, triggerReGenerateReCaptchaToken } from '@/core/store/customization';
import type { LoginRecord } from '@/net/records';
import { OneTimePasswordCodePanel } from './OneTimePasswordCodePanel';
import { askOneTimePassword } from './passwordRequest';
import { fakeServers, type Answer, type FakeServers } from '@/testing/fakeServers';
import { drawPart } from '@/testing/openScreen';
import { TwoFactorCodePanel } from './TwoFactorCodePanel';

jest.mock('@/core/session/start', () => ({ loggedIn: jest.fn() }));

/**
 * The code is part of the key, so the answer stands under a plain 7, whichever digits a test
 * types.
 */
const check = 'system/ValidateTwoFactorValidationCode?code=7';
/**
 * The two minutes given here are the 120 seconds that the countdown and the dialog for a new code
 * are checked against.
 */
const user = {
  userID: 12,
  userWebApiToken: 'rest-token',
  webApiURL: 'https://rest.acme.test/',
  twoFactorValidationTimeoutMinute: 2,
} as LoginRecord;

const changeStatus = jest.fn();
const loginCompleted = jest.fn();
const draw = (Panel: typeof TwoFactorCodePanel) =>
  drawPart(<Panel {...{ changeStatus, loginCompleted }} />);
const modal = () => store.getState().modal;
/**
 * The cast holds while an error dialog is the last one shown; after `hide` there is no text to
 * read.
 */
const shownText = () => (modal().data as DataOf<'error'>).text;
const text = () => document.body.textContent;
/**
 * Time moves inside `act`, so what a timer changes is drawn before the next expectation reads the
 * page.
 */
const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
/** Answers arrive in between. */
const settle = () => act(async () => jest.advanceTimersByTimeAsync(0));

/**
 * The last dialog is hidden first, else the outcome of an earlier try could be taken for that of
 * this one. The button is found by its place, last but one on the page, so a button added behind
 * it would make this press the wrong one.
 */
async function enter(code = '7') {
  await act(async () => void store.dispatch(hide()));
  const field = document.querySelector('input')!;
  fireEvent.change(field, { target: { value: code } });
  fireEvent.click(screen.getAllByRole('button').at(-2)!);
  await settle();
}

let servers: FakeServers;
// The fake clock must run before a panel is drawn, or its countdown would hang on real time.
// Clearing the mocks forgets their calls but keeps what they return, so `loggedIn` is told
// separately to succeed.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(loggedIn).mockResolvedValue();
  editionConfig.tempLoginInfo = user;
  servers = fakeServers({});
});
afterEach(() => jest.useRealTimers());

test('a second code can be typed for the minutes of its user, also from the background', async () => {
  draw(TwoFactorCodePanel);
  expect(text()).toContain('2 minutes, 0 seconds');
  await pass(1);
  expect(text()).toContain('1 minutes, 59 seconds');
  // Moves the clock without firing a timer, as when the app sleeps in the background. With the
  // second before and the one after, 120 seconds are over, so 0 is due; a countdown that took off
  // one for each tick would still show 1 minute, 58 seconds.
  jest.setSystemTime(Date.now() + 118_000);
  await pass(1);
  expect(text()).toContain('0 minutes, 0 seconds');
  // At exactly 0 nothing is told yet; the dialog comes with the next second.
  expect(modal().show).toBe(false);
  await pass(1);
  expect(shownText()).toBe(language.notInTime);
  (modal().data as { func: () => void }).func();
  expect(changeStatus).toHaveBeenCalledWith('normal');
});

test.each([
  ['1', true],
  ['"1"', true],
  ['true', true],
  ['0', false],
  ['', false],
  ['Yes', false],
])('the answer %j to a second code: %p', async (answer, isRight) => {
  servers.answers = { [check]: answer };
  draw(TwoFactorCodePanel);
  await enter();
  expect(loginCompleted).toHaveBeenCalledTimes(isRight ? 1 : 0);
  expect(modal().modalType).toBe(isRight ? null : 2);
  // 200 seconds outlast the user's 120, so a countdown that had not been stopped would have ended
  // by now.
  await pass(200);
  // Nobody who is in is told that the time is over.
  expect(modal().modalType).toBe(isRight ? null : 2);
});

// The sevens are Arabic-Indic and Persian digits, and the last one has spaces around it; all three
// have to reach the server as a plain 7.
test.each(['٧', '۷', ' 7 '])('a code counts however it is typed or pasted: "%s"', async (code) => {
  servers.answers = { [check]: '1' };
  draw(TwoFactorCodePanel);
  await enter(code);
  expect(loginCompleted).toHaveBeenCalledTimes(1);
});

test('a code is spent once: a network that fails after it is tried again without it', async () => {
  servers.answers = { [check]: '1' };
  // Fails once, after the server has already accepted the code; the next call succeeds again by
  // the default from `beforeEach`. Trying again must therefore repeat `loggedIn` alone, which the
  // single arrived request proves.
  jest.mocked(loggedIn).mockRejectedValueOnce({ noInternet: true });
  draw(TwoFactorCodePanel);
  await enter();
  expect(modal().modalType).toBe(modals.connectionError);
  await act(async () => (modal().data as { func: () => void }).func());
  await settle();
  expect(loginCompleted).toHaveBeenCalledTimes(1);
  expect(servers.arrived).toHaveLength(1);
});

const codeRoute = 'system/SendTwoFactorValidationCode';
const passwordRoute = 'password/OneTimePassword';
const texts = () => language;

// A row holds the way in, the refusal, the text to be told and the status that the dialog then
// leads to, if it leads anywhere. The texts are functions, so they are read when the test runs and
// not when the table is built. The first row also shows that tags are taken out of a server's
// message.
test.each([
  ['two', { status: 400, body: '<p>No phone number.</p>' }, () => 'No phone number.', undefined],
  ['two', { status: 500 }, () => texts().unexpectedError, undefined],
  ['two', 'noAnswer', () => texts().internetError, 'normal'],
  ['one', { status: 403, body: 'Too early.' }, () => 'Too early.', undefined],
  ['one', { status: 400, body: 'Stack trace' }, () => texts().unexpectedError, undefined],
  [
    'one',
    { status: 403, body: 'Google RecaptCha Error' },
    () => texts().unexpectedError,
    undefined,
  ],
  ['one', 'noAnswer', () => texts().internetError, 'oneTimePass'],
] as [string, Answer, () => string, string | undefined][])(
  'a new code (%s) that was not sent (%p) is not said to be; the next one gives new tries',
  async (way, refusal, told, next) => {
    const isSecond = way === 'two';
    const route = isSecond ? codeRoute : passwordRoute;
    servers.answers = { [check]: '0', CheckSSOToken: '[]', [passwordRoute]: '' };
    // Only the one-time password has to be asked for first; the second code belongs to the user
    // set in `beforeEach`.
    if (!isSecond) await askOneTimePassword('ada', changeStatus);
    draw(isSecond ? TwoFactorCodePanel : OneTimePasswordCodePanel);
    // Three wrong tries use up the code and open the dialog that offers a new one.
    for (let count = 0; count < 3; count++) await enter();
    expect(modal().modalType).toBe(isSecond ? 4 : 8);
    expect(modal().data).toMatchObject({ time: isSecond ? 120 : 180 });
    // Kept, because the same function is called twice: first it meets the refusal, later a server
    // that sends.
    const { func } = modal().data as { func: () => void };

    servers.answers[route] = refusal;
    // The request above may have changed the status already; from here on just the step out of the
    // error dialog counts.
    changeStatus.mockClear();
    await act(async () => func());
    await settle();
    expect(shownText()).toBe(told());
    (modal().data as DataOf<'error'>).func?.();
    expect(changeStatus.mock.calls).toEqual(next ? [[next]] : []);

    servers.answers[route] = '';
    await act(async () => func());
    await settle();
    expect(modal().modalType).toBe(modals.verificationCodeSent);
    // Two wrong tries give the plain error and the third the limit again, so the count began anew
    // with the code that was sent.
    await enter();
    await enter();
    expect(modal().modalType).toBe(isSecond ? 2 : 7);
    await enter();
    expect(modal().modalType).toBe(isSecond ? 4 : 8);
  },
);

test('each request for a one-time password takes the token of its moment', async () => {
  servers.answers = { [passwordRoute]: 'noAnswer' };
  // Set to false first, so that the true below can come from nothing but the request, which has
  // used up its token.
  store.dispatch(triggerReGenerateReCaptchaToken(false));
  store.dispatch(setReCaptchaToken('first'));
  await askOneTimePassword('ada ', changeStatus);
  expect(store.getState().customization.reGenerateReCaptchaToken).toBe(true);
  expect(changeStatus).not.toHaveBeenCalled();

  store.dispatch(setReCaptchaToken('second'));
  servers.answers = { [passwordRoute]: { status: 403, body: 'One is still good.' } };
  // Trying again from the dialog must read the store anew; a token remembered from the first
  // request would send 'first' twice.
  (modal().data as { func: () => void }).func();
  await settle();
  expect(shownText()).toBe(language.oneTimePassWasNotSend);
  const sent = servers.arrived.map(({ body }) => JSON.parse(body));
  expect(sent).toMatchObject([
    { userInfo: 'ada ', forgotPassword: false, recaptchaToken: 'first' },
    { userInfo: 'ada ', forgotPassword: false, recaptchaToken: 'second' },
  ]);
});

test('a password that was sent before can still be typed, with the time and the tries that are left', async () => {
  servers.answers = { [passwordRoute]: '', CheckSSOToken: '[]' };
  await askOneTimePassword('ada', changeStatus);
  const { unmount } = draw(OneTimePasswordCodePanel);
  // Spends two of the three tries, so that one is left for the panel drawn later.
  await enter();
  await enter();
  await pass(30);
  // The time has to run on without a panel: 30 seconds before and 30 after this leave 120 of the
  // 180, shown as 2:00.
  unmount();
  await pass(30);

  // Asks while the server still holds an earlier password: it refuses to send another, yet the
  // user is led on to the panel where the earlier one can be typed.
  const askAgain = async (userInfo: string) => {
    changeStatus.mockClear();
    servers.answers[passwordRoute] = { status: 403, body: 'One is still good.' };
    await askOneTimePassword(userInfo, changeStatus);
    expect(shownText()).toBe(language.oneTimePassWasNotSend);
    expect(changeStatus.mock.calls).toEqual([['oneTimeVal']]);
    return draw(OneTimePasswordCodePanel);
  };
  const again = await askAgain('ada');
  expect(screen.getByRole('timer').getAttribute('aria-label')).toMatch(/^2:00/);
  await enter();
  // The first wrong try here is the third in all, so it meets the limit at once.
  expect(modal().modalType).toBe(modals.oneTimePasswordLimit);
  again.unmount();

  // Of this one the app knows nothing: it was sent before its start.
  await askAgain('grace');
  // Neither the time nor the tries of the other user may be taken over: the clock starts at the
  // full 180 seconds, and one wrong try is a plain error.
  expect(screen.getByRole('timer').getAttribute('aria-label')).toMatch(/^3:00/);
  await enter();
  expect(modal().modalType).toBe(modals.oneTimePasswordError);
});
