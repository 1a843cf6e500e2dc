/*
 * Draws two boxes side by side, one for the score and one for the time spent, from the record that
 * is passed in. `ResultBoxes` decides whether there is anything to show and turns both values into
 * text, so `Box` gets finished strings and only lays them out.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { clockText, formatToTwoDecimalsOrInt } from '@/core/text';
import { actuatedNormalize, fontFamily, smallText, Text, useThemeColors } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';

/** The score and the time that it took; without one of them neither says much. */
export function ResultBoxes({ activity: { score, timeSpentOn } }: { activity: ActivityRecord }) {
  const { point, duration } = useLanguage();
  // Zero counts as missing here, just like null or undefined: a score of 0 draws nothing at all,
  // even when a time is known.
  if (!score || !timeSpentOn) return null;
  return (
    <View style={styles.row}>
      <Box title={point} value={String(formatToTwoDecimalsOrInt(score))} />
      <Box title={duration} value={clockText(timeSpentOn)} />
    </View>
  );
}

function Box({ title, value }: { title: string; value: string }) {
  const { completeModalBoxBg, completeModalBoxBorder, primaryTextColor, transparentText } =
    useThemeColors();
  // The theme is read while rendering, so its colours can't stand in the static styles and are
  // laid over them.
  const colors = { backgroundColor: completeModalBoxBg, borderColor: completeModalBoxBorder };
  return (
    <View style={[styles.box, colors]}>
      <Text style={[styles.title, { color: transparentText }]}>{title}</Text>
      <Text numberOfLines={1} style={[styles.value, { color: primaryTextColor }]}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginTop: 22 },
  box: { alignItems: 'center', borderRadius: 14, borderWidth: 1, flex: 1, gap: 4, padding: 12 },
  title: { fontSize: smallText(13), textAlign: 'center' },
  value: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(21), textAlign: 'center' },
});
