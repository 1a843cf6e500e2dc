/*
 * Draws one person's line on a leaderboard: rank, photo, name and score. The rank decides the
 * look: first place gets gold, white text and a trophy, while the user's own row gets a border and
 * a milder background. The exported `rowHeight` is what the list reckons with, so the look may
 * change but not the height.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { openUserCard } from '@/core/links/openUserCard';
import { actuatedNormalize, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { UserPhoto } from '@/core/ui/UserPhoto';
import type { LeaderboardRow } from '@/net/records';
import { LinearGradient } from '@/platform/gradient';
import { renderNumberCondition } from './boards';

interface Props {
  row: LeaderboardRow;
  opensCards: boolean;
}

const gold = ['rgb(255,202,40)', 'rgb(255,138,0)'] as const;

/**
 * `memo` skips drawing while `row` and `opensCards` stay the same, so a row object changed in
 * place would not show its new values.
 */
export const LeaderRow = memo(function LeaderRow({ row, opensCards }: Props) {
  const { thousand } = useLanguage();
  const { backgroundColor, mildBackground, primaryTextColor } = useThemeColors();
  // `id` is the rank, not a key: several people can share rank 1, and each of them then gets the
  // gold row.
  const isTop = row.id === 1;
  const color = isTop ? 'white' : primaryTextColor;
  const rank = renderNumberCondition(row.id, thousand);
  // In first place the gold goes before the own colours; the name is bold either way.
  const isOwn = row.isActiveUser && !isTop;
  // The rank is made smaller from four characters on, so "1999" gets size 12 and "2K" size 14. The
  // trophy carries the rank as its label, since no number is drawn there.
  return (
    <Touchable
      accessibilityRole={opensCards ? 'button' : undefined}
      disabled={!opensCards}
      onPress={() => void openUserCard(row.user)}
      style={[
        styles.row,
        { backgroundColor },
        isOwn && { backgroundColor: mildBackground, borderColor: primaryTextColor, borderWidth: 1 },
      ]}
    >
      {isTop && (
        <LinearGradient
          colors={gold}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.rank}>
        {isTop ? (
          <Image
            accessibilityLabel={rank}
            source={require('@assets/images/zirvedekiler-icon.png')}
            style={styles.trophy}
          />
        ) : (
          <Text style={{ color, fontSize: rank.length > 3 ? 12 : 14 }}>{rank}</Text>
        )}
      </View>
      <UserPhoto path={row.PhotoURL} size={30} />
      <Text numberOfLines={1} style={[styles.name, { color }, (isTop || isOwn) && styles.strong]}>
        {row.fullName}
      </Text>
      <Text style={[styles.score, { color }]}>{row.score}</Text>
    </Touchable>
  );
});

/**
 * 48 and 6 give 54 for each row. The styles use the same two constants, which keeps the drawn rows
 * and the list's offsets equal.
 */
const height = 48;
const gap = 6;
/** With the space to the next one. */
export const rowHeight = height + gap;

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: 8,
    flexDirection: 'row',
    gap: 10,
    height,
    marginBottom: gap,
    overflow: 'hidden',
    paddingHorizontal: 10,
    width: '83%',
  },
  rank: { alignItems: 'center', width: 34 },
  trophy: { height: 24, width: 24 },
  name: { flex: 1 },
  strong: { fontFamily: fontFamily.semiBold },
  score: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(16) },
});
