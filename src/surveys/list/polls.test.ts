/*
 * Checks how the pages of the two lists are read, joined and asked for again. `getSurveyList` is
 * mocked, and its log of calls shows which positions were asked for. Replies still pass through
 * `readAs` with the list's schema, so gaps and malformed data can be tried too.
 */
import { act, renderHook } from '@testing-library/react';
import { pollListReply } from '@/net/records/survey';
import { readAs } from '@/net/schema';
import { getSurveyList } from '@/net/surveys';
import { beginning, loadPolls, resolved } from './polls';
import { usePolls } from './usePolls';

jest.mock('@/net/surveys');
const server = jest.mocked(getSurveyList);
const reply = (data: unknown) => readAs(pollListReply, Promise.resolve({ data } as never));

/** 12 to answer and 3 that were answered. */
function answer(skip: number, isOpen: boolean) {
  // Open surveys have ids 1 to 12 and answered ones 101 to 103, so the two never clash.
  const ids = Array.from({ length: isOpen ? 12 : 3 }, (_, index) => index + (isOpen ? 1 : 101));
  // Ten at most, however many are asked for: `skip` 10 gives two open surveys and no answered
  // ones.
  const polls = ids.slice(skip, skip + 10).map((surveyID) => ({ surveyID, title: 'Lunch' }));
  return reply({ polls });
}
// The reset also drops replies queued for one call, so none leaks into the next test. An undefined
// `notAnswered` asks for the open list, false for the answered one.
beforeEach(() =>
  server
    .mockReset()
    .mockImplementation(async (_keyword, _kind, skip = 0, _take, notAnswered) =>
      answer(skip, notAnswered === undefined),
    ),
);

test('both lists are read to the end from one position', async () => {
  const counts: number[] = [];
  let next = beginning({ keyword: 'tea', kind: 100 }) as ReturnType<typeof beginning> | undefined;
  while (next) {
    const page = await loadPolls(next);
    counts.push(page.brought.polls.length);
    next = page.next;
  }
  // Position 0 brings 10 + 3 and position 10 brings 2 + 0. Position 20 brings nothing, and only
  // there have both lists had an empty page, so `next` is undefined and the loop ends.
  expect(counts).toEqual([13, 2, 0]);
  expect(server.mock.calls).toEqual(
    [0, 10, 20].flatMap((skip) => [
      ['tea', 100, skip, 10, undefined],
      ['tea', 100, skip, 10, false],
    ]),
  );
});

test('after a failure only the list that failed is asked for again', async () => {
  const { next } = await loadPolls(beginning({ keyword: '' }));
  // Hits the first call of the second page, which is the open list's. The answered list is then
  // read as usual and has nothing left at position 10.
  server.mockRejectedValueOnce('down');
  const half = await loadPolls(next!);
  expect(half).toMatchObject({ brought: { polls: [] }, failure: { reason: 'down' } });
  server.mockClear();
  const rest = await loadPolls(half.next!);
  expect(server.mock.calls).toEqual([['', undefined, 10, 10, undefined]]);
  expect(rest.brought.polls).toHaveLength(2);
  expect(rest.next).toMatchObject({ skip: 20 });
});

test('all that were shown are asked for again, unless for another word', async () => {
  const words = { typed: '' };
  const { result } = renderHook(() => usePolls(() => ({ keyword: words.typed })));
  // Keyword, kind, `skip` and `take` of the latest call, without the argument that tells the lists
  // apart.
  const asked = () => server.mock.lastCall!.slice(0, 4);
  await act(() => result.current.refresh());
  await act(() => result.current.loadMore());
  await act(() => result.current.refresh());
  // Two pages had been read, up to position 20, so the refresh asks for 20 from the start.
  expect(asked()).toEqual(['', undefined, 0, 20]);
  // The server sends only ten at once.
  await act(() => result.current.loadMore());
  // The refresh asked for 20 but got ten, so the next page begins at 10 and not at 20.
  expect(asked()).toEqual(['', undefined, 10, 10]);
  expect(result.current.polls).toHaveLength(15);

  words.typed = 'tea';
  server.mockRejectedValueOnce('down');
  await act(() => result.current.refresh());
  await act(() => result.current.loadMore());
  // `take` is back to 10, since another word starts over with a single page whatever was read
  // before.
  expect(asked()).toEqual(['tea', undefined, 0, 10]);
  expect(result.current.failure?.reason).toBe('down');
});

test.each([null, 'Sorry', {}])('%j in place of the first page is a failure', async (data) => {
  // Only the first call gets the bad data. A failure at position 0 rejects the whole load, so the
  // second list isn't asked for.
  server.mockReturnValueOnce(reply(data));
  await expect(loadPolls(beginning({ keyword: '' }))).rejects.toThrow();
});

test('surveys are shown with the names beside them, whatever gaps the lists have', async () => {
  const title = 'Lunch';
  const polls = [
    null,
    { surveyID: 1, title, activity: 5, user: 6 },
    { surveyID: 2, title, activity: 9 },
  ];
  const activities = [null, { id: 5, title: 'Tea' }];
  // Replies are used up in the order of the calls: this one goes to the open list, the next to the
  // answered one. The null survey is dropped, and activity 9 has no entry, so the second survey
  // has no title beside it.
  server.mockReturnValueOnce(reply({ polls, activities, users: 'none' }));
  server.mockReturnValueOnce(reply({ polls: [] }));
  const { brought } = await loadPolls(beginning({ keyword: '' }));
  const shown = resolved(brought).map(({ surveyID, myActivity }) => [surveyID, myActivity?.title]);
  expect(shown).toEqual([
    [1, 'Tea'],
    [2, undefined],
  ]);
});
