import { StyleSheet, View } from 'react-native';
import { activityCompletionStatus, activitySuccessStatus } from '../enumerations';
import { useLanguage } from '../language';
import { convertAchievedPoint, pointsText } from '../text/numbers';
import { Colors } from '../theme/colors';
import { fontFamily, smallText } from './sizes';
import { Text } from './Text';

interface Scored {
  score?: number | null;
  completionStatus?: number;
  successStatus?: number;
}

interface Props {
  item: Scored;
  /** The badge lies on a picture, where an outcome shows before the completion does. */
  isOnPicture?: boolean;
  /** Without the word for points. */
  isShort?: boolean;
}

function colorsOf({ completionStatus, successStatus }: Scored, isOnPicture: boolean) {
  if (isOnPicture || completionStatus === activityCompletionStatus.completed) {
    if (successStatus === activitySuccessStatus.successfull)
      return [Colors.successfulBgColor, Colors.successfulTextColor];
    if (successStatus === activitySuccessStatus.failed)
      return [Colors.unsuccessfulBgColor, Colors.unsuccessfulTextColor];
  }
  return isOnPicture
    ? [Colors.pointBackgroundColor, Colors.pointTextColor]
    : [Colors.detailPointBackgroundColor, Colors.detailPointTextColor];
}

/** The user's score in an activity; a score of 0 is one too. */
export function ScoreBadge({ item, isOnPicture = false, isShort }: Props) {
  useLanguage();
  const { score } = item;
  if (score == null) return null;
  const [backgroundColor, color] = colorsOf(item, isOnPicture);
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <Text style={[styles.text, { color }]}>
        {isShort ? convertAchievedPoint(score) : pointsText(score)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { borderRadius: 12, paddingHorizontal: 11, paddingVertical: 4 },
  text: { fontFamily: fontFamily.semiBold, fontSize: smallText(13) },
});
