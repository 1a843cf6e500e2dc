import type { GroupMember } from '@/net/records';
import { useSearchedPages } from '../useSearchedPages';
import { loadMembers } from './loadMembers';

const keyOf = ({ id }: GroupMember) => id;

/** The members of a group after those that are known already. */
export const useMemberPages = (
  groupId: number,
  stored: readonly GroupMember[],
  searchDelay?: number,
) =>
  useSearchedPages((skip, take, keyword) => loadMembers(groupId, skip, take, keyword), {
    keyOf,
    stored,
    searchDelay,
  });
