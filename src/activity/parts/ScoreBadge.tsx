/*
 * Shows the points of an activity in a small coloured badge, or nothing when there is no score.
 * The colours follow from the record's two statuses, the words from pointsText.
 */
import { StyleSheet, View } from 'react-native';
import { activityCompletionStatus, activitySuccessStatus } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, Text } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';
import { pointsText } from './pointsText';

/**
 * Success and failure count only once the activity is completed. One that is still under way gets
 * the neutral colours even if it is marked as failed, and so does a completed one with an unknown
 * result.
 */
function colorsOf({ completionStatus, successStatus }: ActivityRecord): [string, string] {
  if (completionStatus === activityCompletionStatus.completed) {
    if (successStatus === activitySuccessStatus.successfull)
      return [Colors.successfulBgColor, Colors.successfulTextColor];
    if (successStatus === activitySuccessStatus.failed)
      return [Colors.unsuccessfulBgColor, Colors.unsuccessfulTextColor];
  }
  return [Colors.detailPointBackgroundColor, Colors.detailPointTextColor];
}

/** The user's score in the activity; a score of 0 is one too. */
export function ScoreBadge({ activity }: { activity: ActivityRecord }) {
  // The result isn't needed: pointsText reads the language outside React, so this hook is what
  // ties the badge to it. It has to stay above the early return, as hooks must run on each render.
  useLanguage();
  if (activity.score == null) return null;
  const [backgroundColor, color] = colorsOf(activity);
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Text style={[styles.text, { color }]}>{pointsText(activity.score)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderRadius: 12, paddingHorizontal: 11, paddingVertical: 4 },
  text: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(13) },
});
