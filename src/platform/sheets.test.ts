import { act, renderHook } from '@testing-library/react';
import { Platform } from 'react-native';
import { noteTouch, useDialogWindow, useOwnSheet, useSheetAbove, withSheet } from './sheets';

const pass = (milliseconds = 1000) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'ios');
});
afterEach(() => jest.useRealTimers());

test('dialogs and sheets go on when the app is touched before the answer of a sheet comes', async () => {
  const { result: isAbove } = renderHook(useSheetAbove);
  let answer = (_: string) => {};
  const photo = withSheet(() => new Promise<string>((resolve) => (answer = resolve)));
  await pass();
  expect(isAbove.current).toBe(true);
  act(noteTouch);
  expect(isAbove.current).toBe(false);

  const next = withSheet(() => new Promise<string>(() => undefined));
  await pass();
  answer('from far');
  await pass();
  await expect(photo).resolves.toBe('from far');
  expect(isAbove.current).toBe(true);
  act(noteTouch);
  void next;
});

test('a sheet opens when what a page has laid above the app has gone', async () => {
  const open = jest.fn(async () => 'seen');
  const { rerender } = renderHook(useOwnSheet, { initialProps: true });
  const { result: isAbove } = renderHook(useSheetAbove);
  void withSheet(open);
  await pass(5000);
  expect(isAbove.current).toBe(true);
  expect(open).not.toHaveBeenCalled();
  rerender(false);
  await pass(2000);
  expect(open).toHaveBeenCalled();
  expect(isAbove.current).toBe(false);
});

test.each([
  ['when it has gone', true],
  ['after a while, if nobody tells of its end', false],
])('an app that stood still opens a sheet after the dialog’s window: %s', async (_, isTold) => {
  const open = jest.fn(async () => 'seen');
  const { result: onDismiss } = renderHook(() => useDialogWindow(false, true));
  void withSheet(open);
  await pass(50);
  // Only the timers that were running are over: nothing else has had its turn.
  jest.advanceTimersByTime(5000);
  await pass(300);
  expect(open).not.toHaveBeenCalled();
  if (isTold) onDismiss.current();
  await pass(isTold ? 0 : 2000);
  expect(open).toHaveBeenCalled();
  await pass();
});
