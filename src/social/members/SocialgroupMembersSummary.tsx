/*
 * Sums up a group's membership in a card, with photos, the number of members and two buttons. It
 * keeps no state and leaves both actions to its caller.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { joinPieces } from '@/core/text';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import type { GroupMember } from '@/net/records';
import { PhotoStack } from './PhotoStack';

interface Props {
  /**
   * Those that are loaded, who may be fewer than memberCount.
   */
  members: readonly GroupMember[];
  /**
   * Stands in the sentence as it is, while PhotoStack only passes it on to restOf: with 20 loaded
   * of 60 the sentence says 60 and the circle '+14'.
   */
  memberCount: number;
  navigateSeeAll: () => void;
  navigateInviteMember: () => void;
}

/** How many belong to the group, and the ways to see and invite them. */
export function SocialgroupMembersSummary(props: Props) {
  const { members, memberCount, navigateSeeAll, navigateInviteMember } = props;
  // The sentence comes in two parts around the number, so 2 gives 'There are 2 members' in
  // English.
  const { seeAll1, invite, thereAreXMembers } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // The label names the invite button without the plus sign that is drawn in its text.
  return (
    <View style={styles.card}>
      <Touchable onPress={navigateSeeAll} hitSlop={10} style={styles.seeAll}>
        <Text style={styles.link}>{seeAll1}</Text>
      </Touchable>
      <View style={styles.line}>
        <PhotoStack people={members} total={memberCount} />
        <Touchable accessibilityLabel={invite} onPress={navigateInviteMember} style={styles.invite}>
          <Text style={styles.inviteText}>
            <Text style={styles.plus}>+</Text> {invite}
          </Text>
        </Touchable>
      </View>
      <Text style={[styles.count, { color }]}>
        {joinPieces(thereAreXMembers.part1, String(memberCount), thereAreXMembers.part2)}
      </Text>
    </View>
  );
}

/**
 * The line wraps when photos and button don't fit side by side, and the automatic start margin
 * still pushes the button to the end.
 */
const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 16 },
  seeAll: { alignSelf: 'flex-end' },
  link: { color: Colors.unitTouchableTextColor, fontSize: actuatedNormalize(15) },
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    justifyContent: 'space-between',
  },
  invite: {
    backgroundColor: Colors.unitTouchableTextColor,
    borderRadius: 10,
    marginStart: 'auto',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  inviteText: { color: 'white', fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  plus: { fontSize: actuatedNormalize(18) },
  count: { fontSize: actuatedNormalize(15) },
});
