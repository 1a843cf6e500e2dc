/*
 * Checks the members tab, the managers' full list and the paging hook beneath them against a
 * mocked network module. Answers are queued in the order in which the requests are expected, and a
 * request for members beyond the queue gets the empty page that is set before each test. The tests
 * of the full list run on fake timers, because there a search waits before it is sent.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import type { GroupMember, SocialgroupDetail } from '@/net/records';
import * as net from '@/net/socialgroups';
import { drawPart, openScreen } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';
import { joiners, restOf } from './fewNames';
import { SocialgroupMembersTab } from './SocialgroupMembersTab';
import { useMemberPages } from './useMemberPages';

jest.mock('@/net/socialgroups');
const server = jest.mocked(net);

/**
 * The surname carries the id, so 'Ada No7' tells on screen which record is drawn.
 */
const person = (id: number, IsManager = false): GroupMember => ({
  ...{ id, name: 'Ada', surname: `No${id}`, IsManager, userproperties: [] },
});
/**
 * The total is the number of entries unless a larger one is given, which stands for members that
 * aren't loaded yet.
 */
const page = (entries: GroupMember[], total = entries.length) => ({
  ...{ entries, received: entries.length, total },
});

const detail: SocialgroupDetail = {
  ...{ Id: 5, ObjectId: 55, Title: 'Hikers', UserStatus: 1, RegistrationStatus: 1 },
};
/**
 * The setters only record their calls and never change the props, so a new count on screen doesn't
 * come from the parent.
 */
const kept = {
  ...{ members: [], waitingapprovals: [] },
  ...{ setMembers: jest.fn(), setWaitingApprovals: jest.fn() },
};
const draw = (IsUserManager: boolean) =>
  drawPart(<SocialgroupMembersTab {...kept} socialgroupDetail={{ ...detail, IsUserManager }} />);

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  // Resets the setters in kept along with the server, and drops the earlier answers, so the
  // defaults must follow it.
  jest.resetAllMocks();
  server.getMembersList.mockResolvedValue(page([]));
  server.approveWaitingApproval.mockResolvedValue({ data: true } as never);
  server.rejectWaitingApproval.mockResolvedValue({ data: true } as never);
});

// Up to three names are written out, and from four on the rest is counted. For 120 managers 117
// are left over, which is cut to '+99' without the dots.
test.each([
  [1, 'A'],
  [2, 'A and B'],
  [3, 'A, B and C'],
  [4, 'A, B, C... +1'],
  [7, 'A, B, C... +4'],
  [120, 'A, B, C+99'],
])('%i managers are named %s', (count, text) => {
  const { before, after } = joiners(count, 'and');
  // A joiner stands before its name, so the text is put together in the same order as in
  // SocialgroupManagersCard.
  expect(before.map((joiner, place) => joiner + 'ABC'[place]).join('') + after).toBe(text);
});

// Six photos are drawn, so 7 people leave 1. With 20 loaded of 60 the loaded ones count, 20 - 6 =
// 14, and a total of 150 gives '+99'.
test.each([
  [6, 6, ''],
  [7, 7, '+1'],
  [20, 60, '+14'],
  [20, 150, '+99'],
])('beyond the photos of %i of %i people stands "%s"', (loaded, total, text) =>
  expect(restOf(loaded, total)).toBe(text),
);

test('members see the managers first, search them, and never who is waiting', async () => {
  // The manager comes second in the answer, so the order seen on screen is made by the list.
  server.getMembersList.mockResolvedValueOnce(page([person(2), person(1, true)]));
  draw(false);
  await screen.findByText(language.groupManagers);
  const names = screen.getAllByText(/^Ada/).map(({ textContent }) => textContent);
  expect(names).toEqual(['Ada No1', 'Ada No2']);

  const field = screen.getByPlaceholderText(language.searchMember);
  fireEvent.change(field, { target: { value: 'zoe' } });
  // The one call is the first load: typing alone sends nothing, and Enter sends the search.
  expect(server.getMembersList).toHaveBeenCalledTimes(1);
  fireEvent.keyDown(field, { key: 'Enter' });
  await screen.findByText(language.noSuchMember);
  // The arguments are the group, the size of a page, the position where it begins and the search
  // text.
  expect(server.getMembersList).toHaveBeenLastCalledWith(5, 20, 0, 'zoe');
  // The field has to outlast an empty result, or the search couldn't be changed.
  screen.getByPlaceholderText(language.searchMember);
  expect(server.getWaitingApprovalMembersList).not.toHaveBeenCalled();
});

test('a manager lets somebody in, who is counted then, and turns somebody away', async () => {
  server.getMembersList.mockResolvedValueOnce(page([person(1, true)]));
  server.getWaitingApprovalMembersList.mockResolvedValueOnce([person(8), person(9)]);
  draw(true);
  await screen.findByText(/There are 1 members/);
  server.approveWaitingApproval.mockRejectedValueOnce(new Error('refused'));
  // The waiting list is loaded again after the refusal too, so the same two people are queued once
  // more.
  server.getWaitingApprovalMembersList.mockResolvedValueOnce([person(8), person(9)]);
  await press(`${language.approve}: Ada No8`);
  await screen.findByText(language.unexpectedError);
  await press(language.ok);

  // After an approval both lists are loaded again, and person 8 moves from those waiting to the
  // members.
  server.getMembersList.mockResolvedValueOnce(page([person(1, true), person(8)]));
  server.getWaitingApprovalMembersList.mockResolvedValueOnce([person(9)]);
  await press(`${language.approve}: Ada No8`);
  await screen.findByText(/There are 2 members/);
  // The tab asks for 50 members at once and without a search text, unlike the lists with their
  // pages of 20.
  expect(server.getMembersList).toHaveBeenLastCalledWith(5, 50, 0);
  expect(kept.setMembers).toHaveBeenLastCalledWith([person(1, true), person(8)], 2);

  server.getWaitingApprovalMembersList.mockResolvedValueOnce([]);
  await press(`${language.decline}: Ada No9`);
  await waitFor(() => expect(screen.queryByText(language.waitingApprovals)).toBeNull());
  // These are the first load and the one after the approval; neither the refusal nor the decline
  // loads the members again.
  expect(server.getMembersList).toHaveBeenCalledTimes(2);
});

const typeName = (value: string) => {
  const field = screen.getByPlaceholderText(language.searchMember);
  fireEvent.change(field, { target: { value } });
  return field;
};
/**
 * The scrolling element is found by a class name of react-native-web, starting from a name inside
 * it.
 */
const listWith = (name: string) => screen.getByText(name).closest('[class*="r-overflowY"]')!;

test('the field stays when a refresh finds nobody by what was only typed', async () => {
  server.getMembersList.mockResolvedValueOnce(page([person(1)]));
  draw(false);
  await screen.findByText('Ada No1');
  typeName('zoe');
  const list = listWith('Ada No1');
  // Moving the finger from 0 to 120 pulls the list down far enough for a refresh.
  const finger = (clientY: number) => [{ identifier: 0, force: 1, clientX: 5, clientY }];
  fireEvent.touchStart(list, { touches: finger(0), changedTouches: finger(0) });
  fireEvent.touchMove(list, { touches: finger(120), changedTouches: finger(120) });
  fireEvent.touchEnd(list, { touches: [], changedTouches: finger(120) });
  // The refresh gets the empty default page, since only the first load was queued.
  await screen.findByText(language.noSuchMember);
  await press(language.clean);
  expect(server.getMembersList).toHaveBeenLastCalledWith(5, 20, 0, '');
});

describe("a manager's list of all members", () => {
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const names = () => screen.queryAllByText(/^Ada No\d$/).map(({ textContent }) => textContent);
  beforeEach(async () => {
    const data = { ...detail, IsUserManager: true };
    server.getSocialgroupDetail.mockResolvedValue({ data } as never);
    server.getWaitingApprovalMembersList.mockResolvedValue([]);
    // Two of four members are sent, so the list that opens next has more to load.
    server.getMembersList.mockResolvedValueOnce(page([person(1), person(2)], 4));
    openScreen('SocialgroupContent', { socialgroupId: 5, title: 'Hikers' });
    await press(language.members.toUpperCase(), 'tab');
    await press(language.seeAll1);
    await screen.findByRole('heading', { name: language.members });
    // Forgets the calls made on the way here but keeps the answers, so the tests count only the
    // requests of the list itself.
    server.getMembersList.mockClear();
    // The clock is faked only when the screen is open, and the queues named here stay real, so
    // work placed in them isn't held back.
    jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate', 'nextTick'] });
  });
  afterEach(() => jest.useRealTimers());

  test('begins with those that are known, and grows as fast as it is scrolled', async () => {
    expect(names()).toEqual(['Ada No1', 'Ada No2']);
    for (const id of [3, 4]) {
      server.getMembersList.mockResolvedValueOnce(page([person(id)]));
      // A list without a height is at its end.
      fireEvent.scroll(listWith('Ada No1'));
      await pass(50);
      screen.getByText(`Ada No${id}`);
    }
    // Each request begins at the number of people already held, 2 and then 3, and not at a
    // multiple of 20.
    expect(server.getMembersList.mock.calls.slice(0, 2)).toEqual([
      [5, 20, 2, ''],
      [5, 20, 3, ''],
    ]);
  });

  test('waits for the last of two quick searches, and shows whom it finds', async () => {
    server.getMembersList.mockResolvedValueOnce(page([person(7)]));
    fireEvent.keyDown(typeName('no'), { key: 'Enter' });
    // Short of the 750 that the list waits, so nothing is sent yet, but the former rows have
    // already given way to the progress.
    await pass(500);
    expect(names()).toEqual([]);
    screen.getByRole('progressbar');
    // The second search starts the wait anew, and 'no' never reaches the server.
    fireEvent.keyDown(typeName('no7'), { key: 'Enter' });
    await pass(750);
    expect(names()).toEqual(['Ada No7']);
    expect(server.getMembersList.mock.calls).toEqual([[5, 20, 0, 'no7']]);

    fireEvent.keyDown(typeName('zoe'), { key: 'Enter' });
    await pass(750);
    screen.getByText(language.noSuchMember);
  });

  test('the wait for a search ends when the field is emptied, and when it fails', async () => {
    server.getMembersList.mockResolvedValueOnce(page([person(1)]));
    fireEvent.keyDown(typeName('zoe'), { key: 'Enter' });
    fireEvent.click(screen.getByRole('button', { name: language.clean }));
    // Far less than the wait for a search, so emptying the field has to load without it.
    await pass(50);
    expect(names()).toEqual(['Ada No1']);

    server.getMembersList.mockRejectedValue(new Error('down'));
    fireEvent.keyDown(typeName('zoe'), { key: 'Enter' });
    await pass(750);
    // Members blanks the failure only while isSearching holds, so the search must count as ended
    // for retry to appear.
    expect(screen.queryByRole('progressbar')).toBeNull();
    screen.getByRole('button', { name: language.retry });
  });
});

test('members go on where the known ones end', async () => {
  // The ids run from 0 to 49, so the person loaded next, with id 50, is new and makes 51.
  const known = Array.from({ length: 50 }, (_, id) => person(id));
  server.getMembersList.mockResolvedValueOnce(page([person(50)]));
  const { result } = renderHook(() => useMemberPages(5, known));
  await act(() => result.current.pages.loadMore());
  // The single request begins at 50, so the known members stand in for the first pages.
  expect(server.getMembersList.mock.calls).toEqual([[5, 20, 50, '']]);
  expect(result.current.pages.items).toHaveLength(51);
});
