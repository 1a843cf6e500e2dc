/*
 * Opens the sign-in dialogs through the store, as the app does, and checks their texts, what their
 * buttons call and which dialog is left afterwards. Time is simulated, so that countdowns of
 * minutes run at once and the clock can be moved apart from the timers.
 */
import { act, screen } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { modals, show, type DataOfKind, type ModalKind } from '@/core/modal';
import { logout } from '@/core/session/logout';
import { store } from '@/core/store';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { signinDialogs } from './index';

// The mock has to return a promise, because LoginLimitModal chains prepareCompany to it.
jest.mock('@/core/session/logout', () => ({ logout: jest.fn(async () => undefined) }));
registerFeatures([{ dialogs: signinDialogs }]);

/**
 * The async act lets pending promises and state updates settle before the test looks at the page.
 */
const open = <K extends ModalKind>(kind: K, data?: DataOfKind<K>) =>
  act(async () => void store.dispatch(show(kind, data)));
const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
const button = (name: string) => screen.queryByRole('button', { name });
const shownKind = () => store.getState().modal.modalType;
const text = () => document.body.textContent;

beforeEach(() => {
  // Fake timers come before the drawing, so that whatever the dialogs start runs on them.
  jest.useFakeTimers();
  drawPart();
});
afterEach(() => jest.useRealTimers());

test.each([
  [4, 'Request New Code'],
  [8, 'Get One-time Password'],
] as const)('limit %i lets nobody past before its time', async (kind, ask) => {
  // func asks for a new code, func2 belongs to Cancel.
  const [func, func2] = [jest.fn(), jest.fn()];
  await open(kind, { time: 180, func, func2 });
  // 180 seconds are 3 whole minutes with a remainder of 0.
  expect(text()).toContain('3 minutes, 0 seconds');
  await pass(1);
  expect(text()).toContain('2 minutes, 59 seconds');
  await press(ask);
  expect(func).not.toHaveBeenCalled();
  expect(button('Cancel')).toBeNull();

  // In the background the clock goes on while the timer rests.
  jest.setSystemTime(Date.now() + 60_000);
  // 179 seconds were left; the jump of 60 and this one second leave 118, shown as 1 minute and 58
  // seconds.
  await pass(1);
  expect(text()).toContain('1 minutes, 58 seconds');
  // Somebody who sets the clock back only loses the second in which they do.
  jest.setSystemTime(Date.now() - 3_600_000);
  // The clock now lies an hour back, yet the wait neither grows nor shrinks: still 118.
  await pass(1);
  expect(text()).toContain('1 minutes, 58 seconds');

  // Uses up exactly the 118 seconds that were left, after which the time disappears and Cancel can
  // be pressed.
  await pass(118);
  expect(text()).not.toContain('minutes,');
  await press('Cancel');
  expect(func2).toHaveBeenCalledTimes(1);
  expect(shownKind()).toBeNull();

  // Opened again, the dialog counts from its new time and keeps nothing of the last wait.
  await open(kind, { time: 2, func, func2 });
  expect(text()).toContain('0 minutes, 2 seconds');
  await pass(2);
  await press(ask);
  // Once in all: neither the early press nor Cancel has called it.
  expect(func).toHaveBeenCalledTimes(1);
  expect(shownKind()).toBeNull();
});

test('the company-code limit closes itself one second after its end', async () => {
  await open(11);
  // At 180 seconds the dialog still stands with a time of zero; it takes one more second to go.
  await pass(180);
  expect(text()).toContain('0 minutes, 0 seconds');
  await pass(1);
  expect(shownKind()).toBeNull();
});

test('trying again leaves the connection error to the loading dialog', async () => {
  // Here func opens another dialog, so the last check would fail if the notice closed whatever is
  // showing after calling it.
  await open(9, { func: () => store.dispatch(show(modals.loading)) });
  await press('Refresh');
  expect(shownKind()).toBe(1);
});

test('too many wrong sign-ins sign the user out', async () => {
  const func = jest.fn();
  await open(28, { func });
  expect(text()).toContain('You entered too many wrong User Names and/or Passwords.');
  await press('Ok');
  expect(logout).toHaveBeenCalledTimes(1);
  expect(func).toHaveBeenCalledTimes(1);
  expect(shownKind()).toBeNull();
});

test('the help names the company code wherever the text has its place', async () => {
  await open(10);
  // Two matches mean that the English text has two placeholders and both were filled.
  expect(screen.getAllByText('Company Code')).toHaveLength(2);
  expect(text()).not.toContain('@{');
});

test.each([
  [3, 'Verification Code has been sent'],
  [6, 'One-time Password has been sent'],
  [13, 'Your password cannot be renewed here.'],
  [14, 'Eight characters'],
  [49, 'A link to create a new password'],
  [52, 'If the information you entered matches a user'],
] as [ModalKind, string][])('notice %i is read and closed', async (kind, message) => {
  // One set of data serves all these kinds; PasswordCriteriaModal is the one that draws the
  // criteria.
  await open(kind, { criterias: ['Eight characters', 'A capital'] });
  expect(text()).toContain(message);
  await press(kind === 49 ? 'Continue' : 'Ok');
  expect(shownKind()).toBeNull();
});
