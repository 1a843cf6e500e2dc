/*
 * Fetches a group's members and join requests and passes the records through recordsOf with one
 * shared test.
 */
import type { GroupMember } from '@/net/records';
import { countOf, isReadable, recordsOf } from '@/net/recordsOf';
import { getMembersList, getWaitingApprovalMembersList } from '@/net/socialgroups';

const isSomebody = ({ id }: GroupMember) => isReadable(id);

/** A page of a group's members, and how many they are. */
export async function loadMembers(groupId: number, skip: number, take: number, keyword = '') {
  // The size goes before the start in this call: skip 40 and take 20 are sent as 20, 40.
  const { data } = await getMembersList(groupId, take, skip, keyword);
  // Without data or ActiveMembers both fields are undefined, and the total becomes 0.
  const { Members, Meta } = data?.ActiveMembers ?? {};
  return {
    items: recordsOf(Members, isSomebody),
    received: countOf(Members),
    total: Meta?.total || 0,
  };
}

export async function loadWaiting(groupId: number): Promise<GroupMember[]> {
  const { data } = await getWaitingApprovalMembersList(groupId);
  return recordsOf(data?.WaitingApprovalMembers, isSomebody);
}
