import type { SocialgroupDetail } from '@/net/records';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { groupRegistrationStatusTypes } from '../enumerations';
import { language } from '../language';
import { modals, show } from '../modal';
import { NavigationService } from '../navigation';
import { onceClear } from '../navigation/arrivals';
import { store } from '../store';
import { StyleVariables } from '../ui';
import { ask } from '../session/ask';

const member = 1;
const waitingForApproval = 4;

/** Its members may always; others only where it is open to everyone. */
export const canOpenSocialgroup = (
  group: Pick<SocialgroupDetail, 'IsContentPublic' | 'RegistrationStatus' | 'UserStatus'>,
): boolean =>
  group.UserStatus === member ||
  (Boolean(group.IsContentPublic) &&
    group.RegistrationStatus === groupRegistrationStatusTypes.everyoneCanRegister);

/** Tells why a group stays closed to the user. */
export function refuseSocialgroup(
  { UserStatus }: Pick<SocialgroupDetail, 'UserStatus'>,
  header?: string,
): void {
  const isWaiting = UserStatus === waitingForApproval;
  store.dispatch(
    show(modals.info, {
      backDropOpacity: StyleVariables.backdropOpacity,
      buttonText: language.ok,
      header: header ?? (isWaiting ? language.warning : language.failed),
      text: isWaiting ? language.contentVisibleToMembers2 : language.contentVisibleToMembers,
    }),
  );
}

function navigateToSocialGroup(
  socialgroupId: number,
  title: string,
  showThreeDotIcon: boolean,
  key: string | number | null = null,
  fromPush = false,
): void {
  const params = { socialgroupId, title, showThreeDotIcon, closeHardwareBackPress: true };
  void NavigationService.navigate('SocialgroupContent', params, key, fromPush);
}

/** What a push knows of its group. */
interface PushedGroup {
  title?: string | null;
  key?: string | number | null;
  fromPush: boolean;
  isWanted?: () => boolean;
}

/** The group, if it is open to the user; else they are told why it isn't. */
async function enter(id: number, push?: PushedGroup): Promise<SocialgroupDetail | undefined> {
  const group = await ask(async () => (await getSocialgroupDetail(id)).data, {
    isQuiet: push !== undefined,
    isWanted: push?.isWanted,
    // Who has been taken out of a group still gets its pushes.
    onMissing: push && (() => refuseSocialgroup({ UserStatus: -1 })),
  });
  if (!group || canOpenSocialgroup(group)) return group ?? undefined;
  refuseSocialgroup(group);
  return undefined;
}

export async function openSocialgroup(id: number, push?: PushedGroup): Promise<void> {
  const group = await enter(id, push);
  if (!group) return;
  const title = push?.title ?? group.Title;
  const isMember = group.UserStatus === member;
  await onceClear(() =>
    navigateToSocialGroup(group.Id, title, isMember, push?.key, push?.fromPush),
  );
}

/** From a text that names the group: the back key leads back to it. */
export async function openMentionedGroup(id: number): Promise<void> {
  const group = await enter(id);
  if (!group) return;
  const { Id: socialgroupId, Title: title, UserStatus } = group;
  const params = { socialgroupId, title, showThreeDotIcon: UserStatus === member, fromPush: true };
  void NavigationService.navigate('SocialgroupContent', params);
}
