/*
 * Draws a row of small tinted icons for a unit: a flag when it is compulsory, then at most one
 * icon for its status. The status comes from a chain of checks that ends at the first match, so
 * their order decides what a unit in several states shows. The texts double as accessibility
 * labels, since the images say nothing to a screen reader.
 */
import { Image, StyleSheet, View } from 'react-native';
import { unitCompletetionTypes } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { Colors, useThemeColors } from '@/core/ui';
import type { UnitRecord } from '@/net/records';

const isUnitCompleted = ({ completionStatus }: UnitRecord): boolean =>
  completionStatus === unitCompletetionTypes.completed ||
  completionStatus === unitCompletetionTypes.examCompleted;

/** Compulsory; and done, locked or begun, whichever says the most. */
export function UnitStatusIcons({ unit }: { unit: UnitRecord }) {
  const { tagMust, completedShort, continues, whyNotReached } = useLanguage();
  const { thirdGray } = useThemeColors();
  // A completed unit that is also locked gets the check, and a locked one that was begun gets the
  // lock. Null leaves the flag alone.
  const status = () => {
    if (isUnitCompleted(unit))
      return icon(
        require('@assets/images/checkIcon.png'),
        completedShort,
        Colors.successfulBgColor,
      );
    if (unit.isLocked)
      return icon(
        require('@assets/images/lockIcon.png'),
        unit.lockReasonText || whyNotReached,
        thirdGray,
      );
    if (unit.completionStatus === unitCompletetionTypes.continue)
      return icon(require('@assets/images/continueIcon.png'), continues, Colors.successfulBgColor);
    return null;
  };
  return (
    <View style={styles.icons}>
      {unit.isMust && icon(require('@assets/images/flagIcon.png'), tagMust, Colors.flagColor)}
      {status()}
    </View>
  );
}

const icon = (source: number, label: string, color: string) => (
  <Image accessibilityLabel={label} source={source} tintColor={color} style={styles.icon} />
);

const styles = StyleSheet.create({
  icons: { flexDirection: 'row', gap: 8 },
  icon: { height: 17, width: 17 },
});
