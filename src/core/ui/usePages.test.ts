import { act, renderHook } from '@testing-library/react';
import { usePages } from './usePages';

/** A list whose server answers when the test says so. */
const open = () => {
  const asked: { from: string; answer: (reply: string[]) => void; fail: () => void }[] = [];
  const words = { typed: '' };
  const fetch = (skip: number, take: number, word: string) =>
    new Promise<string[]>((answer, reject) =>
      asked.push({ from: `${word}${skip}+${take}`, answer, fail: () => reject(new Error('down')) }),
    );
  const { result } = renderHook(() =>
    usePages(fetch, { take: 2, question: () => words.typed, keyOf: (item) => item }),
  );
  const ask = (what: 'refresh' | 'loadMore') => act(async () => void result.current[what]());
  const answer = (index: number, ...items: string[]) =>
    act(async () => asked[index]!.answer(items));
  const questions = () => asked.map(({ from }) => from);
  return { list: () => result.current, asked, questions, ask, answer, words };
};

test('pages come one after the other, until one is empty', async () => {
  const { list, questions, ask, answer } = open();
  await ask('loadMore');
  expect(questions()).toEqual([]);
  await ask('refresh');
  expect(list()).toMatchObject({ items: undefined, busy: 'refresh' });
  await answer(0, 'a', 'b');
  await ask('loadMore');
  await ask('loadMore');
  expect(questions()).toEqual(['0+2', '2+2']);
  await answer(1, 'c');
  await ask('loadMore');
  await answer(2);
  expect(list()).toMatchObject({ items: ['a', 'b', 'c'], busy: undefined });
  await ask('loadMore');
  expect(questions()).toEqual(['0+2', '2+2', '3+2']);
});

test('a stored first page goes on where it ends', async () => {
  const asked: number[] = [];
  const fetch = async (skip: number) => {
    asked.push(skip);
    return skip < 3 ? ['c'] : [];
  };
  const options = { keyOf: (item: string) => item, stored: ['a', 'b'], goesOn: true };
  const { result } = renderHook(() => usePages(fetch, options));
  await act(() => result.current.loadMore());
  expect(asked).toEqual([2]);
  expect(result.current.items).toEqual(['a', 'b', 'c']);
});

test('a stored page above which the list has changed is read again', async () => {
  const server = ['pinned', 'new', 'a', 'b', 'c'];
  const fetch = async (skip: number, take: number) => server.slice(skip, skip + take);
  const options = { keyOf: (item: string) => item, stored: ['a', 'b', 'pinned'], goesOn: true };
  const { result } = renderHook(() => usePages(fetch, { ...options, take: 3 }));
  await act(() => result.current.loadMore());
  expect(result.current.items).toEqual(server);
});

test('a failure while it is read again leaves no gap in it', async () => {
  const server = ['new', 'a', 'b', 'c', 'd', 'e', 'f'];
  const fetch = jest.fn(async (skip: number, take: number) => server.slice(skip, skip + take));
  const options = { keyOf: (item: string) => item, stored: ['a', 'b', 'c'], goesOn: true };
  const { result } = renderHook(() => usePages(fetch, { ...options, take: 3 }));
  fetch.mockImplementationOnce(fetch.getMockImplementation()!).mockRejectedValueOnce('busy');
  await act(() => result.current.loadMore());
  expect(result.current.items).toEqual(['a', 'b', 'c']);
  await act(() => result.current.loadMore());
  expect(result.current.items).toEqual(server.slice(0, 6));
});

test('between later pages there is a pause, which a clock that was set back does not prolong', async () => {
  jest.useFakeTimers({ now: 9_000_000 });
  const fetch = jest.fn(async (skip: number) => [`${skip}`]);
  const { result } = renderHook(() => usePages(fetch, { keyOf: (item) => item, pause: 1000 }));
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await act(() => result.current.refresh());
  await act(() => result.current.loadMore());
  expect(fetch).toHaveBeenCalledTimes(2);
  jest.setSystemTime(1_000_000);
  act(() => void result.current.loadMore());
  await wait(900);
  expect(fetch).toHaveBeenCalledTimes(2);
  await wait(200);
  expect(fetch).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});

test('an entry that is missing costs only itself', async () => {
  const { list, questions, ask, answer } = open();
  await ask('refresh');
  await answer(0, null as never, 'b');
  expect(list()).toMatchObject({ items: ['b'], busy: undefined });
  await ask('loadMore');
  expect(questions()[1]).toBe('2+2');
});

test('a refresh wins over a page that is still under way', async () => {
  const { list, questions, ask, answer } = open();
  await ask('refresh');
  await answer(0, 'a');
  await ask('loadMore');
  await ask('refresh');
  await answer(2, 'new');
  await answer(1, 'late');
  expect(list().items).toEqual(['new']);
  await ask('loadMore');
  expect(questions()[3]).toBe('1+2');
});

test('a failed page leaves the list as it is and is asked for again', async () => {
  const { list, asked, questions, ask, answer } = open();
  await ask('refresh');
  await answer(0, 'a', 'b');
  await ask('loadMore');
  await act(async () => asked[1]!.fail());
  expect(list()).toMatchObject({ items: ['a', 'b'], busy: undefined, failure: { during: 'more' } });
  await ask('loadMore');
  expect(questions()[2]).toBe('2+2');
  expect(list().failure).toBeUndefined();
});

test.each([
  ['its end was in sight while it was loaded again', false],
  ['its next page had failed', true],
])('a list that is loaded again goes on by itself when %s', async (_, hasFailed) => {
  const { list, asked, questions, ask, answer } = open();
  const reload = () => act(async () => void list().reload());
  await ask('refresh');
  await answer(0, 'a', 'b');
  if (hasFailed) {
    await ask('loadMore');
    await act(async () => asked[1]!.fail());
    expect(asked).toHaveLength(2);
  }
  await reload();
  if (!hasFailed) await ask('loadMore');
  await answer(asked.length - 1, 'a', 'b');
  expect(questions().slice(-2)).toEqual(['0+2', '2+2']);
  await answer(asked.length - 1, 'c', 'd');
  await reload();
  await answer(asked.length - 1, 'a', 'b', 'c', 'd');
  expect(questions().at(-1)).toBe('0+4');
});

test('after a failed search the old list only goes on when it is asked for again', async () => {
  const { list, asked, questions, ask, answer, words } = open();
  await ask('refresh');
  await answer(0, 'a', 'b');
  for (const word of ['w', '']) {
    words.typed = word;
    await ask('refresh');
    await act(async () => asked.at(-1)!.fail());
    await ask('loadMore');
  }
  expect(questions()).toEqual(['0+2', 'w0+2', '0+2', '2+2']);
  expect(list().items).toEqual(['a', 'b']);
});

test('a page follows its first one, whatever was typed or has moved since', async () => {
  const { list, questions, ask, answer, words } = open();
  words.typed = 'w';
  await ask('refresh');
  words.typed = 'other';
  await answer(0, 'a', 'b');
  await act(async () => list().change((shown) => shown.filter((item) => item !== 'a')));
  await ask('loadMore');
  expect(questions()[1]).toBe('w1+2');
  await answer(1, 'b', 'c');
  expect(list().items).toEqual(['b', 'c']);
});

describe('entries that the app hides, and those that change', () => {
  type Server = { id: number; text?: string }[];
  const openList = async (list: Server, options: object = {}) => {
    const server = { list };
    const asked: string[] = [];
    const fetch = async (skip: number, take: number) => {
      asked.push(`${skip}+${take}`);
      const page = server.list.slice(skip, skip + take);
      const items = page.filter(({ id }) => id > 0);
      return { items, received: page.length, total: server.list.length };
    };
    const { result } = renderHook(() => usePages(fetch, { take: 3, ...options }));
    const does = (what: () => unknown) => act(async () => void (await what()));
    await does(() => result.current.refresh());
    const ids = () => result.current.items!.map(({ id, text }) => text ?? id);
    return { server, asked, ids, does, now: () => result.current };
  };
  const numbered = (...ids: number[]) => ids.map((id) => ({ id }));

  test('a page begins after the hidden ones too', async () => {
    const { ids, does, now, asked } = await openList(numbered(1, -1, 2, 3, -2, 4, 5));
    await does(() => now().loadMore());
    await does(() => now().loadMore());
    expect(ids()).toEqual([1, 2, 3, 4, 5]);
    expect(asked).toEqual(['0+3', '3+3', '6+3']);
    expect(now().total).toBe(7);
  });

  test('after a change as many are loaded as were shown; only what was added is told', async () => {
    const ownIds = (items: Server) => items.map(({ id }) => id);
    const list = await openList(numbered(1, 2, 3, 4, 5, 6, 7, 8), { ownIds });
    await list.does(() => list.now().loadMore());
    list.server.list = numbered(1, 3, 4, 5, 6, 7, 8);
    await list.does(() => list.now().reload());
    expect([list.ids(), list.now().added]).toEqual([[1, 3, 4, 5, 6, 7], undefined]);
    list.server.list = numbered(1, 9, 3, 4, 5, 6, 7, 8);
    await list.does(() => list.now().showAdded());
    expect([list.ids(), list.now().added]).toEqual([[1, 9, 3, 4, 5, 6], 9]);
    await list.does(() => list.now().loadMore());
    await list.does(() => list.now().refresh());
    expect(list.asked).toEqual(['0+3', '3+3', '0+6', '0+6', '6+3', '0+3']);
  });

  test('what was added is told by the next answer when the first is lost', async () => {
    const ownIds = (items: Server) => items.map(({ id }) => id);
    const list = await openList(numbered(1, 2, 3, 4, 5, 6, 7, 8), { ownIds });
    await list.does(() => list.now().loadMore());
    const { list: entries } = list.server;
    list.server.list = undefined as never;
    await list.does(() => list.now().showAdded());
    expect(list.ids()).toEqual([1, 2, 3, 4, 5, 6]);
    // The list goes to its top, where the failure stands.
    expect(list.now().added).toEqual(expect.any(Symbol));
    list.server.list = [{ id: 9 }, ...entries];
    await list.does(() => list.now().refresh());
    expect([list.ids(), list.now().added]).toEqual([[9, 1, 2, 3, 4, 5], 9]);
  });

  test('a short page is the last one where the server fills the others', async () => {
    const { does, now, asked } = await openList(numbered(1, -1), { endsWithShortPage: true });
    await does(() => now().loadMore());
    expect(asked).toEqual(['0+3']);
  });

  test.each<[string, Server, (string | number)[], string]>([
    ['has changed', [{ id: 1 }, { id: 2, text: 'new' }, { id: 3 }], [1, 'new', 3], '1+1'],
    ['has left', numbered(1, 3, 4), [1, 3], '1+1'],
    ['has left at the end', numbered(1), [1, 3], '1+1'],
    ['has moved down', numbered(0.5, 1, 2, 3), [1, 2, 3], '1+1'],
    ['has given way to another', numbered(1, 9, 3), [1, 9, 3], '1+1'],
  ])('one that %s is asked for alone', async (_, later, expected, question) => {
    const { server, ids, does, now, asked } = await openList(numbered(1, 2, 3));
    server.list = later;
    await does(() => now().reloadItem(2));
    expect(ids()).toEqual(expected);
    expect(asked.at(-1)).toBe(question);
  });

  test('one that has left takes no other with it', async () => {
    const { server, ids, does, now } = await openList(numbered(1, -1, 2, 3, 4));
    server.list = numbered(1, -1, 3, 4);
    await does(() => now().reloadItem(2));
    await does(() => now().loadMore());
    expect(ids()).toEqual([1, 3, 4]);
  });
});

test('a page that has failed is not asked for again before its failure is drawn', async () => {
  const fetch = jest.fn(async (skip: number) => (skip ? Promise.reject(new Error()) : ['a']));
  const { result } = renderHook(() => usePages(fetch, { keyOf: (item) => item }));
  await act(result.current.refresh);
  await act(async () => {
    await result.current.loadMore();
    // The list still scrolls, and knows nothing of it yet.
    await result.current.loadMore();
  });
  expect(fetch).toHaveBeenCalledTimes(2);
  await act(result.current.loadMore);
  expect(fetch).toHaveBeenCalledTimes(3);
});
