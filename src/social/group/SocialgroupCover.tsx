/*
 * Draws a band with the group's picture, a dark veil and the number of members. The band's height
 * is animated, while the content inside keeps its full height, so folding cuts the picture off
 * instead of squeezing it. Until the group's record comes the band is empty but takes up its room.
 */
import { memo, useEffect, useMemo, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, Text } from '@/core/ui';
import type { SocialgroupDetail } from '@/net/records';
import { Picture } from '@/platform/picture';

interface Props {
  socialgroupDetail?: SocialgroupDetail;
  /** Newer than the group's own, once its members have been loaded. */
  memberCount?: number;
  showCoverImage: boolean;
}

const groupCoverHeight = actuatedNormalize(100);

/** The group's picture above its tabs; it folds away while the wall is read. */
export const SocialgroupCover = memo(function SocialgroupCover(props: Props) {
  const { socialgroupDetail, memberCount, showCoverImage } = props;
  // The ref keeps one value through all renders, so a fold that is under way isn't lost when the
  // cover is drawn again. It starts unfolded.
  const height = useRef(new Animated.Value(groupCoverHeight)).current;
  useEffect(() => {
    const toValue = showCoverImage ? groupCoverHeight : 0;
    // The move starts from the present height, so a change halfway turns round without a jump.
    // Height belongs to the layout, which the native driver can't animate.
    const move = { toValue, duration: 500, easing: Easing.linear, useNativeDriver: false };
    Animated.timing(height, move).start();
  }, [height, showCoverImage]);
  return (
    <Animated.View style={[styles.band, { height }]}>
      {socialgroupDetail && (
        <Content
          group={socialgroupDetail}
          memberCount={memberCount || socialgroupDetail.MemberCount}
        />
      )}
    </Animated.View>
  );
});

/** The picture changes under the same address: each record that comes asks for it anew. */
const coverAddress = ({ CoverImageURL }: SocialgroupDetail) =>
  CoverImageURL && `${editionConfig.imageBaseUrl}${CoverImageURL}&ts=${Math.random()}`;

/**
 * A count of 0 or none shows no text, and 1 takes the singular word. Boolean keeps a bare 0 from
 * being drawn outside a Text.
 */
function Content({ group, memberCount }: { group: SocialgroupDetail; memberCount?: number }) {
  const { member, severalMembers } = useLanguage();
  // The address contains a random number, so working it out on each render would load the picture
  // again and again. It changes only with the record.
  const uri = useMemo(() => coverAddress(group), [group]);
  return (
    <View style={styles.content}>
      {uri && <Picture uri={uri} onError={() => undefined} />}
      <View style={styles.veil} />
      {Boolean(memberCount) && (
        <Text style={styles.members}>
          {memberCount} {memberCount! > 1 ? severalMembers : member}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { overflow: 'hidden', width: '100%' },
  content: { alignItems: 'center', backgroundColor: Colors.thirdColor, height: groupCoverHeight },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: '#121212', opacity: 0.5 },
  members: {
    color: 'white',
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(16),
    marginTop: 10,
    maxWidth: '65%',
    textAlign: 'center',
  },
});
