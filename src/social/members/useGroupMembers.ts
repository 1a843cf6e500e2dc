/*
 * Loads a group's members and the people waiting to join, and sends a manager's decisions about
 * the latter. Each load first tries what the group's screen has kept; later runs ask the server
 * and hand the result back to that screen. The ref isLoaded tells a first run from a later one,
 * and a decision ends in reloads that bring the lists up to date.
 */
import { useRef } from 'react';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { useLoad } from '@/core/ui/useLoad';
import type { GroupMember, SocialgroupDetail } from '@/net/records';
import {
  approveWaitingApproval,
  getMembersList,
  getWaitingApprovalMembersList,
  rejectWaitingApproval,
} from '@/net/socialgroups';

type People = readonly GroupMember[];

export interface KeptMembers {
  members: People;
  totalMember?: number;
  waitingapprovals: People;
  setMembers: (members: People, total: number) => void;
  setWaitingApprovals: (members: People) => void;
}

const firstPage = 20;
const afterAnApproval = 50;

/** Who is in the group and who waits for it: as the group's screen has kept them, or as they are. */
export function useGroupMembers({ Id, IsUserManager }: SocialgroupDetail, kept: KeptMembers) {
  // A ref rather than state, because changing it must not draw the component again.
  const isLoaded = useRef({ members: false, waiting: false });

  const members = useLoad(async () => {
    const loaded = isLoaded.current;
    // Kept members serve only until the first success, so that a reload reaches the server. An
    // empty kept list counts as nothing loaded.
    if (!loaded.members && kept.members.length > 0) {
      loaded.members = true;
      return { items: kept.members, total: kept.totalMember ?? 0 };
    }
    // The first request takes 20 members; one after a success takes 50, again from the start.
    const take = loaded.members ? afterAnApproval : firstPage;
    const { entries: items, total } = await getMembersList(Id, take, 0);
    loaded.members = true;
    kept.setMembers(items, total);
    return { items, total };
  }, Id);

  const waiting = useLoad(async (): Promise<People> => {
    if (!IsUserManager) return [];
    const isFirst = !isLoaded.current.waiting;
    // Set before the request, whereas loaded.members is set after it: a second run goes to the
    // server even if the first one failed.
    isLoaded.current.waiting = true;
    if (isFirst && kept.waitingapprovals.length > 0) return kept.waitingapprovals;
    const people = await getWaitingApprovalMembersList(Id);
    kept.setWaitingApprovals(people);
    return people;
  }, `${Id} ${IsUserManager}`);

  const decide = (send: () => Promise<unknown>) =>
    perform(send, () => store.dispatch(show(modals.error, { text: language.unexpectedError })));
  const approveTheWaitingApproval = async (userId: number) => {
    // Members are reloaded only after a successful approval; the waiting list is reloaded either
    // way.
    if (await decide(() => approveWaitingApproval(Id, userId))) void members.reload();
    void waiting.reload();
  };
  const rejectTheWaitingApproval = async (userId: number) => {
    await decide(() => rejectWaitingApproval(Id, userId));
    void waiting.reload();
  };
  return { members, waiting, approveTheWaitingApproval, rejectTheWaitingApproval };
}
