import { act, renderHook } from '@testing-library/react';
import { usePages, type Page } from './usePages';

type Reply = Page<string, number>;

/** A list whose server answers when the test says so. */
const open = () => {
  const asked: { from?: number; answer: (reply: Reply) => void; fail: () => void }[] = [];
  const load = (from?: number) =>
    new Promise<Reply>((answer, reject) =>
      asked.push({ from, answer, fail: () => reject(new Error('down')) }),
    );
  const { result, unmount } = renderHook(() => usePages(load));
  const ask = (what: 'refresh' | 'loadMore') => act(async () => void result.current[what]());
  const answer = (index: number, items: string[], next?: number) =>
    act(async () => asked[index]!.answer({ items, next }));
  return { list: () => result.current, asked, ask, answer, unmount };
};

test('pages come one after the other, until a reply says that it was the last', async () => {
  const { list, asked, ask, answer } = open();
  await ask('loadMore');
  expect(asked).toHaveLength(0);
  await ask('refresh');
  expect(list()).toMatchObject({ items: undefined, busy: 'refresh' });
  await answer(0, ['a'], 10);
  await ask('loadMore');
  await ask('loadMore');
  expect(asked.map(({ from }) => from)).toEqual([undefined, 10]);
  await answer(1, ['b']);
  expect(list()).toMatchObject({ items: ['a', 'b'], busy: undefined });
  await ask('loadMore');
  expect(asked).toHaveLength(2);
});

test('a refresh wins over a page that is still under way', async () => {
  const { list, asked, ask, answer } = open();
  await ask('refresh');
  await answer(0, ['a'], 10);
  await ask('loadMore');
  await ask('refresh');
  await answer(2, ['new'], 10);
  await answer(1, ['late'], 20);
  expect(list().items).toEqual(['new']);
  await ask('loadMore');
  expect(asked[3]!.from).toBe(10);
});

test('a failed page leaves the list as it is and is asked for again', async () => {
  const { list, asked, ask, answer } = open();
  await ask('refresh');
  await answer(0, ['a'], 10);
  await ask('loadMore');
  await act(async () => asked[1]!.fail());
  expect(list()).toMatchObject({ items: ['a'], busy: undefined, failure: { during: 'more' } });
  await ask('loadMore');
  expect(asked[2]!.from).toBe(10);
  expect(list().failure).toBeUndefined();
});
