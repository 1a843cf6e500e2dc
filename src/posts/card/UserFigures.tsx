/*
 * Draws the row of numbers on a user's card: followers, points and a short run of badges.
 * Followers depend only on their own count, while points and badges also need the gamification
 * flag from the caller. Badges show their title in a tooltip, and those that don't fit are summed
 * up in a last "+n" circle.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { editionConfig } from '@/core/edition';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, smallText, Text } from '@/core/ui';
import { Tooltip } from '@/core/ui/Tooltip';
import type { UserCard } from '@/net/records';

interface Props {
  user: UserCard;
  /**
   * When false, points and badges are left out and only the followers can appear.
   */
  hasGamification: boolean;
}

/** Followers, points and badges. */
export function UserFigures({ user, hasGamification }: Props) {
  const { follower, point } = useLanguage();
  const { userFollowerCount, badgeCount, Badges: badges } = user;
  // At most three circles are drawn. With 3 badges nothing is hidden and all three show; with 4
  // the third place goes to the counter, so two pictures and "+2" appear; with 5 it is "+3". The
  // slice below has to follow the same split.
  const hidden = badgeCount > 3 ? badgeCount - 2 : 0;
  // Counts are tested with "> 0" because a bare 0 would reach React Native as text outside a Text
  // and fail. Badges need both a positive badgeCount and a filled list, as the counter comes from
  // the one and the pictures from the other.
  return (
    <View style={styles.row}>
      {userFollowerCount > 0 && (
        <Figure icon={require('@assets/images/personIcon.png')}>
          {userFollowerCount} {follower}
        </Figure>
      )}
      {hasGamification && (
        <Figure icon={require('@assets/images/starFilledIcon.png')}>
          {user.points} {point}
        </Figure>
      )}
      {hasGamification && badgeCount > 0 && badges.length > 0 && (
        <View style={styles.badges}>
          {badges.slice(0, hidden ? 2 : 3).map(({ id, title, imageFileName }) => (
            <Tooltip
              key={id}
              width={150}
              accessibilityLabel={title}
              content={
                <Text numberOfLines={1} style={styles.title}>
                  {title}
                </Text>
              }
            >
              <Image
                source={{ uri: editionConfig.imageBaseUrl + imageFileName }}
                style={styles.badge}
              />
            </Tooltip>
          ))}
          {hidden > 0 && (
            <View style={[styles.badge, styles.more]}>
              <Text style={styles.text}>+{hidden}</Text>
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The children share one Text, so number and label run on as a single line beside the icon.
 */
const Figure = ({ icon, children }: { icon: ImageSourcePropType; children: ReactNode }) => (
  <View style={styles.figure}>
    <Image source={icon} resizeMode="contain" tintColor={Colors.thirdColor} style={styles.icon} />
    <Text style={styles.text}>{children}</Text>
  </View>
);

/**
 * The radius of a badge is half its side, 18 of 36, which makes it round; the "+n" circle takes
 * the same style first and so matches the pictures.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    columnGap: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: 10,
    // Its bubbles reach over what follows.
    zIndex: 1,
  },
  figure: { alignItems: 'center', flexDirection: 'row', gap: 5 },
  icon: { height: 18, width: 18 },
  text: { color: 'black', fontSize: actuatedNormalize(14) },
  badges: { flexDirection: 'row', gap: 6 },
  badge: { borderRadius: 18, height: 36, width: 36 },
  more: {
    alignItems: 'center',
    borderColor: Colors.thirdColor,
    borderStyle: 'dashed',
    borderWidth: 1,
    justifyContent: 'center',
  },
  title: { color: 'black', fontSize: smallText(13), textAlign: 'center' },
});
