/*
 * Draws one activity as a pressable row, with the picture at the start and the title above a
 * progress bar beside it. The row keeps no state of its own: the record comes in from the list,
 * and a press only calls back, so the list decides where it leads.
 */
import { Image, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';

export function ActivityRow({
  activity,
  onPress,
}: {
  activity: ActivityRecord;
  onPress: () => void;
}) {
  const { primaryTextColor, halfGray } = useThemeColors();
  const { title, imageFileName, completionPercentage } = activity;
  // A missing completion counts as 0, and a number outside the range is moved to its nearer end:
  // 130 becomes 100 and -5 becomes 0. Both the spoken value and the width of the blue part use
  // this result, so they agree.
  const percentage = Math.min(Math.max(completionPercentage ?? 0, 0), 100);
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <Image
        source={imageFileName ? { uri: editionConfig.imageBaseUrl + imageFileName } : undefined}
        style={[styles.picture, { backgroundColor: halfGray }]}
      />
      <View style={styles.text}>
        <Text numberOfLines={2} style={[styles.title, { color: primaryTextColor }]}>
          {title}
        </Text>
        <View
          role="progressbar"
          aria-valuenow={percentage}
          style={[styles.bar, { backgroundColor: halfGray }]}
        >
          <View style={[styles.done, { width: `${percentage}%` }]} />
        </View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: actuatedNormalize(14) },
  picture: {
    borderRadius: 7,
    height: actuatedNormalize(72),
    width: actuatedNormalize(112),
  },
  text: { flex: 1, gap: actuatedNormalize(10) },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(16) },
  bar: { borderRadius: 2, height: 3, overflow: 'hidden' },
  done: { backgroundColor: Colors.primaryBlue, height: '100%' },
});
