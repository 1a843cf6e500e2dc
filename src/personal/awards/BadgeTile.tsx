/*
 * Draws a badge with its title and progress as one tile of a grid; a press opens the badge's
 * dialog through the store. `isLocked` goes both to the lock on the picture and to the dialog's
 * `blackFilter`, so the two agree.
 */
import { StyleSheet } from 'react-native';
import { modals, show } from '@/core/modal';
import { store } from '@/core/store';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useIsDark,
  useThemeColors,
} from '@/core/ui';
import type { Badge } from '@/net/gamification';
import { BadgePicture } from './BadgePicture';
import { BadgeProgress } from './BadgeProgress';

/**
 * Whether the badge is locked is the caller's knowledge: `Badges` sets it for its second tab.
 */
export function BadgeTile({ badge, isLocked }: { badge: Badge; isLocked: boolean }) {
  const { halfGray, primaryTextColor: color } = useThemeColors();
  const isDark = useIsDark();
  return (
    <Touchable
      onPress={() =>
        store.dispatch(show(modals.badgeDetail, { item: badge, blackFilter: isLocked }))
      }
      style={styles.tile}
    >
      <BadgePicture
        badge={badge}
        size={designWidth / 6}
        lockSize={isLocked ? designWidth / 25 : undefined}
      />
      <Text numberOfLines={1} style={[styles.title, { color }]}>
        {badge.title}
      </Text>
      <BadgeProgress
        badge={badge}
        width={designWidth / 5.5}
        height={designWidth / 37}
        color={color}
        // On black, the light gray of an empty bar would look like a full one.
        trackColor={isDark ? halfGray : undefined}
      />
    </Touchable>
  );
}

/**
 * A third of the width matches the three columns of the list. Being fixed, it keeps a last row of
 * one or two tiles from stretching.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 8, marginBottom: 24, paddingHorizontal: 6, width: '33.3%' },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14), textAlign: 'center' },
});
