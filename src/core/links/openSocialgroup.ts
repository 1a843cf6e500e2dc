import type { SocialgroupDetail } from '@/net/records';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { groupRegistrationStatusTypes } from '../enumerations';
import { language } from '../language';
import { hide, show } from '../modal';
import { NavigationService } from '../navigation';
import { store } from '../store';
import { StyleVariables } from '../ui';

const member = 1;
const waitingForApproval = 4;

/** Its members may always; others only where it is open to everyone. */
export const canOpenSocialgroup = (
  group: Pick<SocialgroupDetail, 'IsContentPublic' | 'RegistrationStatus' | 'UserStatus'>,
): boolean =>
  group.UserStatus === member ||
  (Boolean(group.IsContentPublic) &&
    group.RegistrationStatus === groupRegistrationStatusTypes.everyoneCanRegister);

export function refuseSocialgroup({ UserStatus }: Pick<SocialgroupDetail, 'UserStatus'>): void {
  const isWaiting = UserStatus === waitingForApproval;
  store.dispatch(
    show(15, {
      backDropOpacity: StyleVariables.backdropOpacity,
      buttonText: language.ok,
      header: isWaiting ? language.warning : language.failed,
      text: isWaiting ? language.contentVisibleToMembers2 : language.contentVisibleToMembers,
    }),
  );
}

/** Opens the group, or tells why not. */
export async function openSocialgroup(id: number): Promise<void> {
  store.dispatch(show(1));
  const group = await getSocialgroupDetail(id).then(
    ({ data }) => data,
    () => null,
  );
  if (!group) return void store.dispatch(show(2, { text: language.unexpectedError }));
  if (!canOpenSocialgroup(group)) return refuseSocialgroup(group);
  store.dispatch(hide());
  void NavigationService.navigate('SocialgroupContent', {
    socialgroupId: group.Id,
    title: group.Title,
    showThreeDotIcon: group.UserStatus === member,
    closeHardwareBackPress: true,
  });
}
