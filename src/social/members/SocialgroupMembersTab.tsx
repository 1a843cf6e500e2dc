/*
 * Draws the members of a group in one of two shapes: a plain list for an ordinary member, or a
 * scrolled page of summary, managers and join requests for a manager. useGroupMembers supplies
 * both loads and the two decisions. The members' load gates the whole tab through Loaded, while
 * the other one merely adds its card once it is ready.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { language, useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { Loaded } from '@/core/ui/Loaded';
import { gaSendView } from '@/net/usageLogs';
import type { GroupMember, SocialgroupDetail } from '@/net/records';
import { NoMembers } from './MemberRow';
import { SocialgroupManagersCard } from './SocialgroupManagersCard';
import { SocialgroupMemberList } from './SocialgroupMemberList';
import { SocialgroupMembersSummary } from './SocialgroupMembersSummary';
import { useGroupMembers, type KeptMembers } from './useGroupMembers';
import { WaitingApprovalsCard } from './WaitingApprovalsCard';

/**
 * The kept lists and their setters come in beside the group and go on to useGroupMembers
 * untouched.
 */
interface Props extends KeptMembers {
  socialgroupDetail: SocialgroupDetail;
}

/** Who belongs to a group; its managers also decide who comes in. */
export function SocialgroupMembersTab({ socialgroupDetail, ...kept }: Props) {
  const { noAnyMember } = useLanguage();
  const { Id, IsUserManager } = socialgroupDetail;
  const { members, waiting, ...decisions } = useGroupMembers(socialgroupDetail, kept);
  // The empty dependency list sends the view once per mount, not again when the members are
  // reloaded.
  useEffect(() => gaSendView('SocialGroupUserList'), []);
  return (
    <Loaded from={members}>
      {({ items, total }) => {
        // This is false where somebody is listed, so each `none ||` below falls through to the
        // members; otherwise the notice takes their place.
        const none = items.length === 0 && <NoMembers text={noAnyMember} />;
        if (!IsUserManager)
          return none || <SocialgroupMemberList members={items} socialgroupId={Id} />;
        const managers = items.filter(({ IsManager }) => IsManager);
        // While the requests are loading or have failed to load this is empty, so their card is
        // left out and the members are shown without waiting for it.
        const asking = waiting.load.state === 'ready' ? waiting.load.value : [];
        return (
          <ScrollView contentContainerStyle={styles.page}>
            {none || (
              <SocialgroupMembersSummary
                members={items}
                memberCount={total}
                navigateSeeAll={() => seeAll(Id, items)}
                navigateInviteMember={() => inviteTo(Id)}
              />
            )}
            {managers.length > 0 && <SocialgroupManagersCard managers={managers} />}
            {asking.length > 0 && <WaitingApprovalsCard members={asking} {...decisions} />}
          </ScrollView>
        );
      }}
    </Loaded>
  );
}

const seeAll = (socialgroupId: number, members: readonly GroupMember[]) =>
  void NavigationService.navigate('Members', { members, socialgroupId });

const inviteTo = (groupId: number) =>
  void NavigationService.navigate('Recommend', {
    navigationHeaderTitle: language.inviteMember,
    forInviteToGroup: true,
    idOfTheSocialGroupToBeProcessed: groupId,
  });

const styles = StyleSheet.create({ page: { paddingBottom: 40, paddingHorizontal: '5%' } });
