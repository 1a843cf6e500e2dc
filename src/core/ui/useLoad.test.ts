import { act, renderHook } from '@testing-library/react';
import { useLoad } from './useLoad';

/** A server that answers when the test says so. */
const open = () => {
  const asked: { key: string; answer: (value: string) => void; fail: (why: string) => void }[] = [];
  const hook = renderHook(
    ({ key }) =>
      useLoad(
        () => new Promise<string>((answer, fail) => void asked.push({ key, answer, fail })),
        key,
      ),
    { initialProps: { key: 'a' } },
  );
  const shown = () => hook.result.current.load;
  return {
    ...hook,
    asked,
    shown,
    reload: () => act(async () => void hook.result.current.reload()),
  };
};

test('what is shown outlives a later failure, a failure is asked again', async () => {
  const { asked, shown, reload } = open();
  expect(shown()).toEqual({ state: 'loading' });
  await act(async () => asked[0]!.fail('down'));
  expect(shown()).toEqual({ state: 'failed', reason: 'down' });
  await reload();
  expect(shown()).toEqual({ state: 'loading' });
  await act(async () => asked[1]!.answer('first'));
  await reload();
  await act(async () => asked[2]!.fail('down'));
  expect(shown()).toEqual({ state: 'ready', value: 'first' });
});

test('a late reply to an older question changes nothing', async () => {
  const { asked, shown, rerender } = open();
  rerender({ key: 'b' });
  await act(async () => asked[1]!.answer('of b'));
  await act(async () => asked[0]!.answer('of a'));
  expect(shown()).toEqual({ state: 'ready', value: 'of b' });
  rerender({ key: 'c' });
  expect(shown()).toEqual({ state: 'loading' });
  await act(async () => asked[2]!.fail('down'));
  expect(shown()).toEqual({ state: 'failed', reason: 'down' });
});
