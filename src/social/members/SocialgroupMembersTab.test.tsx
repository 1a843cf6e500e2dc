import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { registerFeatures } from '@/core/feature';
import { language } from '@/core/language';
import type { GroupMember, SocialgroupDetail } from '@/net/records';
import * as net from '@/net/socialgroups';
import { drawPart } from '@/testing/openScreen';
import { press } from '@/testing/press';
import { feature } from '../feature';
import { joiners, restOf } from './fewNames';
import { SocialgroupMembersTab } from './SocialgroupMembersTab';
import { useMemberPages } from './useMemberPages';

jest.mock('@/net/socialgroups');
const server = jest.mocked(net);

const person = (id: number, IsManager = false): GroupMember => ({
  ...{ id, name: 'Ada', surname: `No${id}`, IsManager, userproperties: [] },
});
const page = (entries: GroupMember[], total = entries.length) => ({
  ...{ entries, received: entries.length, total },
});

const detail: SocialgroupDetail = {
  ...{ Id: 5, ObjectId: 55, Title: 'Hikers', UserStatus: 1, RegistrationStatus: 1 },
};
const kept = {
  ...{ members: [], waitingapprovals: [] },
  ...{ setMembers: jest.fn(), setWaitingApprovals: jest.fn() },
};
const draw = (IsUserManager: boolean) =>
  drawPart(<SocialgroupMembersTab {...kept} socialgroupDetail={{ ...detail, IsUserManager }} />);

beforeAll(() => registerFeatures([feature]));
beforeEach(() => {
  jest.resetAllMocks();
  server.getMembersList.mockResolvedValue(page([]));
  server.approveWaitingApproval.mockResolvedValue({ data: true } as never);
  server.rejectWaitingApproval.mockResolvedValue({ data: true } as never);
});

test.each([
  [1, 'A'],
  [2, 'A and B'],
  [3, 'A, B and C'],
  [4, 'A, B, C... +1'],
  [7, 'A, B, C... +4'],
  [120, 'A, B, C+99'],
])('%i managers are named %s', (count, text) => {
  const { before, after } = joiners(count, 'and');
  expect(before.map((joiner, place) => joiner + 'ABC'[place]).join('') + after).toBe(text);
});

test.each([
  [6, 6, ''],
  [7, 7, '+1'],
  [20, 60, '+14'],
  [20, 150, '+99'],
])('beyond the photos of %i of %i people stands "%s"', (loaded, total, text) =>
  expect(restOf(loaded, total)).toBe(text),
);

test('members see the managers first, search them, and never who is waiting', async () => {
  server.getMembersList.mockResolvedValueOnce(page([person(2), person(1, true)]));
  draw(false);
  await screen.findByText(language.groupManagers);
  const names = screen.getAllByText(/^Ada/).map(({ textContent }) => textContent);
  expect(names).toEqual(['Ada No1', 'Ada No2']);

  const field = screen.getByPlaceholderText(language.searchMember);
  fireEvent.change(field, { target: { value: 'zoe' } });
  expect(server.getMembersList).toHaveBeenCalledTimes(1);
  fireEvent.keyDown(field, { key: 'Enter' });
  await screen.findByText(language.noSuchMember);
  expect(server.getMembersList).toHaveBeenLastCalledWith(5, 20, 0, 'zoe');
  screen.getByPlaceholderText(language.searchMember);
  expect(server.getWaitingApprovalMembersList).not.toHaveBeenCalled();
});

test('a manager lets somebody in, who is counted then, and turns somebody away', async () => {
  server.getMembersList.mockResolvedValueOnce(page([person(1, true)]));
  server.getWaitingApprovalMembersList.mockResolvedValueOnce([person(8), person(9)]);
  draw(true);
  await screen.findByText(/There are 1 members/);
  server.approveWaitingApproval.mockRejectedValueOnce(new Error('refused'));
  server.getWaitingApprovalMembersList.mockResolvedValueOnce([person(8), person(9)]);
  await press(`${language.approve}: Ada No8`);
  await screen.findByText(language.unexpectedError);
  await press(language.ok);

  server.getMembersList.mockResolvedValueOnce(page([person(1, true), person(8)]));
  server.getWaitingApprovalMembersList.mockResolvedValueOnce([person(9)]);
  await press(`${language.approve}: Ada No8`);
  await screen.findByText(/There are 2 members/);
  expect(server.getMembersList).toHaveBeenLastCalledWith(5, 50, 0);
  expect(kept.setMembers).toHaveBeenLastCalledWith([person(1, true), person(8)], 2);

  server.getWaitingApprovalMembersList.mockResolvedValueOnce([]);
  await press(`${language.decline}: Ada No9`);
  await waitFor(() => expect(screen.queryByText(language.waitingApprovals)).toBeNull());
  expect(server.getMembersList).toHaveBeenCalledTimes(2);
});

test('members go on where the known ones end', async () => {
  const known = Array.from({ length: 50 }, (_, id) => person(id));
  server.getMembersList.mockResolvedValueOnce(page([person(50)]));
  const { result } = renderHook(() => useMemberPages(5, known));
  await act(() => result.current.pages.loadMore());
  expect(server.getMembersList.mock.calls).toEqual([[5, 20, 50, '']]);
  expect(result.current.pages.items).toHaveLength(51);
});
