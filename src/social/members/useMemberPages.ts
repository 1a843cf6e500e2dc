/*
 * Supplies useGroupPages with pages of a group's members, next to those already stored.
 */
import type { GroupMember } from '@/net/records';
import { getMembersList } from '@/net/socialgroups';
import { useGroupPages } from '../useGroupPages';

const keyOf = ({ id }: GroupMember) => id;

/** The members of a group after those that are known already. */
export const useMemberPages = (
  groupId: number,
  stored: readonly GroupMember[],
  waits?: { searchDelay: number; pause: number },
) =>
  useGroupPages(
    async (skip, take, keyword) => {
      // The list is renamed to items for useGroupPages, and the rest of the answer passes through
      // unchanged.
      const { entries: items, ...page } = await getMembersList(groupId, take, skip, keyword);
      return { items, ...page };
    },
    { keyOf, stored, ...waits },
  );
