/*
 * Lists the groups page by page, each row with what the user can do about joining. The pages and
 * both handlers come from the parent, and nothing here changes the list itself. Two separate rules
 * decide about a row: canOpenSocialgroup whether a press opens the group, and wayIn what stands at
 * the row's end.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { canOpenSocialgroup, refuseSocialgroup } from '@/core/links/openSocialgroup';
import { NavigationService } from '@/core/navigation';
import { GreyText, smallText, textEnd } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import type { GroupEntry } from '@/net/records';
import { SmallButton } from '../SmallButton';
import { memberCountText, postingRate, userStatus, wayIn } from './groupFacts';
import { GroupRow } from './GroupRow';
import type { GroupPages } from './useGroupLists';

interface Handlers {
  /** Also accepts an invitation. */
  joinTheSocialgroup: (groupId: number) => void;
  /** Declines one. */
  leaveTheSocialgroup: (groupId: number) => void;
}

/** Every group of the company, and how to come in. */
export function AllSocialgroupsTab({ pages, ...handlers }: Handlers & { pages: GroupPages }) {
  // A row's detail is the member count and the posting rate with two blanks between them. trimEnd
  // takes the blanks off when the rate is empty.
  const { noAnySocialGroups } = useLanguage();
  return (
    <PagedList
      pages={pages}
      keyExtractor={({ Id }) => String(Id)}
      renderItem={({ item }) => (
        <GroupRow
          group={item}
          detail={`${memberCountText(item)}  ${postingRate(item)}`.trimEnd()}
          onPress={() => openGroup(item)}
        >
          <WayIn group={item} {...handlers} />
        </GroupRow>
      )}
      empty={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/bookIcon.png')}
          couldntFindText={noAnySocialGroups}
        />
      }
    />
  );
}

/**
 * A group that can't be opened goes to refuseSocialgroup, and the screen stays where it is. For
 * the others the title goes along, so the header has it before the record is loaded.
 * showThreeDotIcon is given as false for whoever isn't a member, because useGroupParams takes a
 * missing one as true.
 */
function openGroup(group: GroupEntry): void {
  if (!canOpenSocialgroup(group)) return refuseSocialgroup(group);
  void NavigationService.navigate('SocialgroupContent', {
    socialgroupId: group.Id,
    title: group.Title,
    showThreeDotIcon: group.UserStatus === userStatus.member,
  });
}

function WayIn({ group, ...handlers }: Handlers & { group: GroupEntry }) {
  const { join, accept, decline, waitForApproval } = useLanguage();
  const comeIn = () => handlers.joinTheSocialgroup(group.Id);
  switch (wayIn(group)) {
    case 'join':
      return <SmallButton label={join} of={group.Title} onPress={comeIn} />;
    case 'answer':
      return (
        <View style={styles.answers}>
          <SmallButton label={accept} of={group.Title} onPress={comeIn} />
          <SmallButton
            plain
            label={decline}
            of={group.Title}
            onPress={() => handlers.leaveTheSocialgroup(group.Id)}
          />
        </View>
      );
    // There is nothing to press while the request is undecided.
    case 'wait':
      return <GreyText style={styles.waits}>{waitForApproval}</GreyText>;
    // Any other answer leaves the row's end empty, though the row itself can still be pressed.
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  answers: { gap: 6 },
  waits: {
    fontSize: smallText(13),
    maxWidth: '28%',
    textAlign: textEnd,
  },
});
