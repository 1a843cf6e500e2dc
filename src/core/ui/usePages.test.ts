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
