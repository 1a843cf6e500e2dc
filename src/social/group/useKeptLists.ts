/*
 * Keeps the lists of all tabs in one state, which lives as long as the component that calls the
 * hook. Each setter replaces its own fields and leaves the others as they are.
 */
import { useMemo, useState } from 'react';
import type { AttachmentRecord, GroupMember, GroupNotification, WallPost } from '@/net/records';

/** What the tabs have loaded: whoever comes back to one sees it at once. */
interface KeptLists {
  /** The first page. */
  wallPosts: readonly WallPost[];
  members: readonly GroupMember[];
  totalMember?: number;
  waitingapprovals: readonly GroupMember[];
  resources: readonly AttachmentRecord[];
  notifications: readonly GroupNotification[];
}

const nothing: KeptLists = {
  wallPosts: [],
  members: [],
  waitingapprovals: [],
  resources: [],
  notifications: [],
};

export function useKeptLists() {
  const [lists, setLists] = useState(nothing);
  // Made once, so the setters stay the same through all renders. Merging into the latest state
  // lets two lists arrive together without one undoing the other.
  const setters = useMemo(() => {
    const keep = (fresh: Partial<KeptLists>) => setLists((before) => ({ ...before, ...fresh }));
    return {
      setWallPosts: (wallPosts: KeptLists['wallPosts']) => keep({ wallPosts }),
      // Without a total the earlier one is cleared, and the cover falls back on the group's own
      // count.
      setMembers: (members: KeptLists['members'], totalMember?: number) =>
        keep({ members, totalMember }),
      setWaitingApprovals: (waitingapprovals: KeptLists['members']) => keep({ waitingapprovals }),
      setResources: (resources: KeptLists['resources']) => keep({ resources }),
      setNotifications: (notifications: KeptLists['notifications']) => keep({ notifications }),
    };
  }, []);
  return { ...lists, ...setters };
}
