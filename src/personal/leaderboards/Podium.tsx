/*
 * Draws the first three rows of a leaderboard as a podium, with the first in the middle and larger
 * than the other two. `Podium` picks the rows by position and `Place` draws each one. The number
 * shown is the place here, so someone with rank 2 who comes first in the list gets a 1.
 */
import { StyleSheet, View } from 'react-native';
import { openUserCard } from '@/core/links/openUserCard';
import { designWidth, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { UserPhoto } from '@/core/ui/UserPhoto';
import type { LeaderboardRow } from '@/net/records';

interface Props {
  rows: readonly LeaderboardRow[];
  opensCards: boolean;
}

/** The first three by their position in the list, whatever ranks they have. */
export function Podium({ rows, opensCards }: Props) {
  // The order 2, 1, 3 is the one from left to right. Aligned at the bottom, the larger middle one
  // rises above its neighbours.
  return (
    <View style={styles.podium}>
      {[2, 1, 3].map((place) => {
        // Places count from 1 and the list from 0. A missing row gives undefined, for which React
        // draws nothing.
        const row = rows[place - 1];
        return row && <Place key={place} place={place} row={row} opensCards={opensCards} />;
      })}
    </View>
  );
}

interface PlaceProps {
  place: number;
  row: LeaderboardRow;
  opensCards: boolean;
}

function Place({ place, row, opensCards }: PlaceProps) {
  const { backgroundColor, primaryTextColor, transparentText } = useThemeColors();
  // Sizes and radii belong together: 66 for the photo plus twice the border of 2 is 70, with a
  // radius of 35; the others have 38 + 2 = 40 and 20. The number is pulled up by half its height,
  // 13 or 10, so it sits on the ring's edge.
  const isTop = place === 1;
  return (
    <Touchable
      accessibilityRole={opensCards ? 'button' : undefined}
      disabled={!opensCards}
      onPress={() => void openUserCard(row.user)}
      style={styles.place}
    >
      <View style={[styles.ring, isTop && styles.topRing]}>
        <UserPhoto path={row.PhotoURL} size={isTop ? 66 : 38} />
      </View>
      <View
        style={[
          styles.badge,
          { backgroundColor },
          isTop && [styles.topBadge, { borderColor: backgroundColor }],
        ]}
      >
        <Text style={[styles.number, { color: isTop ? '#121212' : primaryTextColor }]}>
          {place}
        </Text>
      </View>
      <Text numberOfLines={1} style={[styles.name, { color: primaryTextColor }]}>
        {row.fullName}
      </Text>
      <Text style={{ color: transparentText }}>{row.score}</Text>
    </Touchable>
  );
}

/**
 * Also fills the top number's circle, which is why that number is dark in every theme.
 */
const gold = '#ffc928';
const bronze = '#d18b22';

const styles = StyleSheet.create({
  podium: {
    alignItems: 'flex-end',
    flexDirection: 'row',
    alignSelf: 'center',
    gap: designWidth * 0.06,
    justifyContent: 'center',
    paddingBottom: 14,
    width: '72%',
  },
  place: { alignItems: 'center', flex: 1 },
  ring: { borderColor: bronze, borderRadius: 20, borderWidth: 1 },
  topRing: { borderColor: gold, borderRadius: 35, borderWidth: 2 },
  badge: {
    alignItems: 'center',
    borderColor: bronze,
    borderRadius: 13,
    borderWidth: 1,
    height: 20,
    justifyContent: 'center',
    marginTop: -10,
    width: 20,
  },
  topBadge: { backgroundColor: gold, borderWidth: 2, height: 26, marginTop: -13, width: 26 },
  number: { fontFamily: fontFamily.semiBold, fontSize: 12 },
  name: { marginTop: 4, textAlign: 'center', width: '100%' },
});
