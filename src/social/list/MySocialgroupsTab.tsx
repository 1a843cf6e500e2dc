/*
 * Draws the user's own groups as a paged list, with a button above it for creating a group when
 * that is allowed. The pages and the permission come in as props, so nothing is loaded here.
 * Pressing a row or the button only navigates, and each row carries a badge made from the group's
 * count of notifications.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import type { GroupEntry } from '@/net/records';
import { memberCountText } from './groupFacts';
import { GroupRow } from './GroupRow';
import type { GroupPages } from './useGroupLists';

interface Props {
  pages: GroupPages;
  /**
   * False at first in useGroupLists and then set by the answer that brings the user's groups, so
   * the button appears only after that answer.
   */
  canCreateNewGroup: boolean;
}

/** The groups that the user is in. */
export function MySocialgroupsTab({ pages, canCreateNewGroup }: Props) {
  const { noSocialGroups } = useLanguage();
  return (
    <>
      {canCreateNewGroup && <CreateNewGroupButton />}
      <PagedList
        pages={pages}
        keyExtractor={({ Id }) => String(Id)}
        renderItem={({ item }) => (
          <GroupRow group={item} detail={memberCountText(item)} onPress={() => openOwnGroup(item)}>
            <NotificationBadge count={item.NotificationCount} />
          </GroupRow>
        )}
        empty={
          <EmptyStateView
            couldntFindIcon={require('@assets/images/bookIcon.png')}
            couldntFindText={noSocialGroups}
          />
        }
      />
    </>
  );
}

/**
 * Passes showThreeDotIcon as true without looking at UserStatus, since this list holds the user's
 * own groups; useGroupOfLink works the same flag out from the membership.
 */
const openOwnGroup = ({ Id, Title }: GroupEntry) =>
  void NavigationService.navigate('SocialgroupContent', {
    socialgroupId: Id,
    title: Title,
    showThreeDotIcon: true,
  });

function NotificationBadge({ count }: { count: number }) {
  // A count of zero or less draws nothing, so a row without news has no badge.
  if (count <= 0) return null;
  // Keeps the badge short: 20 is still written as 20, while 21 and more become '20+'.
  return (
    <View style={styles.badge}>
      <Text style={styles.count}>{count > 20 ? '20+' : count}</Text>
    </View>
  );
}

function CreateNewGroupButton() {
  const { createNewGroup } = useLanguage();
  const { primaryTextColor, secondaryTextColor } = useThemeColors();
  return (
    <Touchable
      onPress={() => void NavigationService.navigate('CreateSocialgroup', { isNew: true })}
      style={styles.create}
    >
      <View style={[styles.circle, { backgroundColor: primaryTextColor }]}>
        <Image
          source={require('@assets/images/plusIcon.png')}
          resizeMode="contain"
          tintColor={secondaryTextColor}
          style={styles.plus}
        />
      </View>
      <Text style={[styles.createText, { color: primaryTextColor }]}>{createNewGroup}</Text>
    </Touchable>
  );
}

/**
 * The badge's radius of 12.5 is half its height of 25, so one digit sits in a circle, and a longer
 * text widens it to a pill. The circle of the plus follows the same rule with 30 and 60.
 */
const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.notificationPointColor,
    borderRadius: 12.5,
    height: 25,
    justifyContent: 'center',
    minWidth: 25,
    paddingHorizontal: 4,
  },
  count: { color: 'white', fontFamily: fontFamily.semiBold, fontSize: 12 },
  create: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 14,
    marginHorizontal: '5%',
    paddingVertical: 14,
  },
  circle: {
    alignItems: 'center',
    borderRadius: 30,
    height: 60,
    justifyContent: 'center',
    width: 60,
  },
  plus: { height: 22, width: 22 },
  createText: { flex: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
});
