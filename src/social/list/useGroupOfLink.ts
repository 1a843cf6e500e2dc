/*
 * Waits for a group ID in the store's sign-in parameters, asks the server for that group and
 * navigates to it. The parameters are cleared when the question returns, with a group or without,
 * so the same link isn't followed twice. The caller hears of a group that the user isn't in before
 * the navigation starts.
 */
import { useEffect, useRef } from 'react';
import { NavigationService } from '@/core/navigation';
import { onceClear } from '@/core/navigation/arrivals';
import { ask } from '@/core/session/ask';
import { store, useAppSelector } from '@/core/store';
import { clearSSOParameters } from '@/core/store/parametersCameFromSSO';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { userStatus } from './groupFacts';

/** Opens the group that the link of the sign-in has named, also to those who aren't in it. */
export function useGroupOfLink(onForeignGroup: () => void): void {
  const groupID = useAppSelector((state) => state.parametersCameFromSSO.groupID);
  // The ref lets the request reach the newest callback without making it a dependency, which would
  // start the request again whenever the callback changes.
  const latest = useRef(onForeignGroup);
  useEffect(() => {
    latest.current = onForeignGroup;
  });
  useEffect(() => {
    if (!groupID) return;
    const open = async () => {
      const id = Number(groupID);
      const question = () => getSocialgroupDetail(id).then(({ data }) => data);
      const group = await ask(question, { isQuiet: true, onMissing: () => undefined });
      store.dispatch(clearSSOParameters());
      if (!group) return;
      const isMember = group.UserStatus === userStatus.member;
      if (!isMember) latest.current();
      const params = { socialgroupId: id, title: group.Title, showThreeDotIcon: isMember };
      await onceClear(() => void NavigationService.navigate('SocialgroupContent', params));
    };
    void open();
  }, [groupID]);
}
