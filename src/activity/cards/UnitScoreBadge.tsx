/*
 * Shows a unit's score as a small badge whose colours follow the success status, and draws nothing
 * while there is no score. It asks for just these two fields of the unit, so a caller needs no
 * whole record.
 */
import { StyleSheet, View } from 'react-native';
import { unitSuccessStatusTypes } from '@/core/enumerations';
import { turkishToUpper, useLanguage } from '@/core/language';
import { convertAchievedPoint } from '@/core/text';
import { Colors, fontFamily, smallText, Text } from '@/core/ui';
import type { UnitRecord } from '@/net/records';

const colors: Partial<Record<number, [string, string]>> = {
  [unitSuccessStatusTypes.successfull]: [Colors.successfulBgColor, Colors.successfulTextColor],
  [unitSuccessStatusTypes.failed]: [Colors.unsuccessfulBgColor, Colors.unsuccessfulTextColor],
};

interface Props {
  unit: Pick<UnitRecord, 'score' | 'successStatus'>;
  inCapitals?: boolean;
}

export function UnitScoreBadge({ unit: { score, successStatus }, inCapitals }: Props) {
  const { point } = useLanguage();
  // Only undefined hides the badge: a score of 0 is shown.
  if (score === undefined) return null;
  // A missing status is looked up as -1; where no pair is found, the neutral colours are used.
  const [backgroundColor, color] = colors[successStatus ?? -1] ?? [
    Colors.pointBackgroundColor,
    Colors.pointTextColor,
  ];
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Text style={[styles.text, { color }]}>
        {convertAchievedPoint(score)} {inCapitals ? turkishToUpper(point) : point}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderRadius: 12, opacity: 0.9, paddingHorizontal: 11, paddingVertical: 4 },
  text: { fontFamily: fontFamily.semiBold, fontSize: smallText(13) },
});
