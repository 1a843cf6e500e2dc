/*
 * Shows a user's level as a pill, drawn 14 units up into whatever stands above it. The pill is
 * built once and then placed bare when there is no next level, or as the child of a tooltip that
 * tells the points still needed.
 */
import { StyleSheet, View } from 'react-native';
import { tooltipPlacementTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { joinPieces } from '@/core/text';
import { actuatedNormalize, Colors, fontFamily, Text, useThemeColors } from '@/core/ui';
import { Tooltip } from '@/core/ui/Tooltip';
import type { GamificationUser } from '@/net/gamification';

/** A tap tells what the next level takes. */
export function Level({ user: { level, nextLevel, points } }: { user: GamificationUser }) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  // Both hooks run before this return, because React needs the same hooks at each render. A
  // missing or empty text draws nothing.
  if (!level?.text) return null;
  const pill = (
    <View style={styles.pill}>
      <Text style={styles.text}>{`${language.level} ${level.text}`}</Text>
    </View>
  );
  if (!nextLevel) return <View style={styles.place}>{pill}</View>;
  // The sentence is cut in two around the number: a next score of 100 with 40 points gives 60.
  const { part1, part2 } = language.nextLevelText;
  return (
    <View style={styles.place}>
      <Tooltip
        placement={tooltipPlacementTypes.leftBottom}
        content={
          <Text style={{ color }}>
            {joinPieces(part1, String(nextLevel.score - points), part2)}
          </Text>
        }
      >
        {pill}
      </Tooltip>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginTop: -14 },
  pill: {
    backgroundColor: Colors.successProgressStartColor,
    borderRadius: 14,
    paddingHorizontal: 14,
    paddingVertical: 5,
  },
  text: {
    color: 'black',
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(14),
    textAlign: 'center',
  },
});
