/*
 * Holds both group lists and the requests that change a membership, so that a join or a leave is
 * followed by a reload of both. The two share one path: send, reload, and on failure an error
 * dialog with another reload.
 */
import { useCallback, useState } from 'react';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { getAwards } from '@/core/session/awards';
import { store } from '@/core/store';
import { usePages } from '@/core/ui/usePages';
import type { GroupEntry } from '@/net/records';
import {
  getSocialgroups,
  getSocialgroupsAll,
  joinSocialgroup,
  leaveSocialgroup,
} from '@/net/socialgroups';

/** The servers send each list at once. */
const wholeList = {
  take: 5000,
  endsWithShortPage: true,
  keyOf: ({ Id }: { Id: number }) => Id,
};

/** A picture changes under the same address. */
const withFreshPicture = (group: GroupEntry): GroupEntry => ({
  ...group,
  ImageFileName: group.ImageFileName && `${group.ImageFileName}&ts=${Math.random()}`,
});

export type GroupPages = ReturnType<typeof useGroupLists>['all'];

/** The groups of the user and those of the company; both change with each answer. */
export function useGroupLists() {
  const [canCreateNewGroup, setCanCreate] = useState(false);
  const mine = usePages(async () => {
    const { data } = await getSocialgroups();
    // The permission travels with the user's own groups, so each load of them renews it; a missing
    // value counts as false.
    setCanCreate(Boolean(data.CanCreateNewGroup));
    // A random ts is added to each picture's address, so a picture cached under the old one isn't
    // used again. A group without a file name keeps it as it is.
    return data.GroupList.map(withFreshPicture);
  }, wholeList);
  const all = usePages(async () => (await getSocialgroupsAll()).data.GroupList, wholeList);

  // Depending on these two functions alone keeps refreshSocialGroups stable while they are,
  // whatever else changes in the lists; the focus effect of SocialgroupList relies on that.
  const [refreshMine, refreshAll] = [mine.refresh, all.refresh];
  const refreshSocialGroups = useCallback(
    () => Promise.all([refreshMine(), refreshAll()]),
    [refreshMine, refreshAll],
  );

  /** The dialog stays until the lists tell what has become of it. */
  const change = (send: () => Promise<unknown>) =>
    perform(
      async () => {
        await send();
        await refreshSocialGroups();
      },
      () => {
        store.dispatch(show(modals.error, { text: language.unexpectedError }));
        void refreshSocialGroups();
      },
    );
  const joinTheSocialgroup = async (groupId: number) => {
    if (await change(() => joinSocialgroup(groupId))) void getAwards();
  };
  const leaveTheSocialgroup = (groupId: number) => void change(() => leaveSocialgroup(groupId));

  return {
    mine,
    all,
    canCreateNewGroup,
    refreshSocialGroups,
    joinTheSocialgroup,
    leaveTheSocialgroup,
  };
}
