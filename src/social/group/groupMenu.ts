/*
 * Opens the dialog of a group's actions through the store and gives it the functions behind its
 * buttons. Deleting and leaving go to the server first and then may close the screen.
 */
import { modals, show } from '@/core/modal';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import type { SocialgroupDetail } from '@/net/records';
import { deleteGroup, leaveSocialgroup } from '@/net/socialgroups';
import { complain } from '@/posts';
import { canMakeOperation } from './groupRules';

interface Handlers {
  /** Takes the group's screen away. */
  leave: () => void;
  /** The settings were changed. */
  refresh: () => void;
}

/** What can be done with the group as a whole. */
export function openGroupMenu(detail: SocialgroupDetail, { leave, refresh }: Handlers): void {
  // The screen closes only when the deletion went through.
  const deleteTheSocialgroup = async (groupId: number) => {
    if (await perform(() => deleteGroup(groupId))) leave();
  };
  // The outcome isn't looked at: with closes set, the screen goes even when the server refuses.
  const leaveTheSocialgroup = async (groupId: number, closes: boolean) => {
    await perform(() => leaveSocialgroup(groupId));
    if (closes) leave();
  };
  store.dispatch(
    show(modals.socialgroupActions, {
      detail,
      canMakeOperation: canMakeOperation(detail),
      func: (groupId: number) => void deleteTheSocialgroup(groupId),
      func1: (groupId: number, closes: boolean) => void leaveTheSocialgroup(groupId, closes),
      func2: complain,
      func3: refresh,
    }),
  );
}
