/*
 * Draws a pressable row with a picture, a title and, below it, what there is to tell about the
 * item. The progress flag decides which: the user's own activity gets its score and a progress
 * bar, a suggestion its expected duration and tags. The row loads nothing itself and leaves the
 * press to its caller.
 */
import { Image, StyleSheet, View } from 'react-native';
import { editionConfig } from '@/core/edition';
import { activitySuccessStatus } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { getPriorityTag, hasActivityEnded, hasUserStarted, TagTypes } from '@/core/rules';
import { getExpectedDurationText } from '@/core/text';
import {
  actuatedNormalize,
  CardTags,
  Colors,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import type { ActivityRecord } from '@/net/records';
import type { SuggestedItem } from '@/net/suggestions';
import { ProgressBar } from '../parts/ProgressBar';
import { ScoreBadge } from '../parts/ScoreBadge';

/**
 * progress tells the two kinds apart for TypeScript as well; left out, it means a suggestion.
 */
type Props = { onPress: () => void } & (
  | { item: SuggestedItem; progress?: false }
  /** The user's own activity, with how far they have come. */
  | { item: ActivityRecord; progress: true }
);

/** A row for something that the user could do next. */
export function RecommendedItemCard(props: Props) {
  // props stays whole because checking props.progress narrows props.item, while the item taken out
  // here remains either kind.
  const { item, onPress } = props;
  const { primaryTextColor, halfGray } = useThemeColors();
  // Without a file name there is no source, and the gray background fills the square.
  const { largeImageFileName: picture } = item;
  return (
    <Touchable accessibilityLabel={item.title} onPress={onPress} style={styles.row}>
      <Image
        source={picture ? { uri: editionConfig.imageBaseUrl + picture } : undefined}
        style={[styles.picture, { backgroundColor: halfGray }]}
      />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[styles.title, { color: primaryTextColor }]}>
          {item.title}
        </Text>
        {props.progress ? <Reached activity={props.item} /> : <Facts item={props.item} />}
      </View>
    </Touchable>
  );
}

function Reached({ activity }: { activity: ActivityRecord }) {
  const { completionStatus, completionPercentage, successStatus, endDate } = activity;
  // A failure counts at any time, and after the end so does everything but success. An activity
  // left at 50 percent turns to the failure colors once its end has passed, while one that
  // succeeded keeps the others.
  const isLost =
    successStatus === activitySuccessStatus.failed ||
    (hasActivityEnded(endDate) && successStatus !== activitySuccessStatus.successfull);
  return (
    <>
      <View style={styles.line}>
        <ScoreBadge activity={activity} />
      </View>
      {hasUserStarted(completionStatus) && (
        <ProgressBar
          colors={
            isLost
              ? [Colors.failureProgressStartColor, Colors.failureProgressEndColor]
              : [Colors.successProgressStartColor, Colors.successProgressEndColor]
          }
          percentage={completionPercentage ?? 0}
        />
      )}
    </>
  );
}

function Facts({ item }: { item: SuggestedItem }) {
  useLanguage();
  const { thirdGray } = useThemeColors();
  // An empty text drops the icon too. It is turned into a boolean below because React Native can't
  // render a bare string, even an empty one, outside Text.
  const duration = getExpectedDurationText(item);
  const tags = getPriorityTag(item, [{ tagType: TagTypes.tip, texts: ['ACTIVITY'] }]);
  return (
    <>
      {!!duration && (
        <View style={styles.line}>
          <Image
            source={require('@assets/images/timerIcon.png')}
            tintColor={thirdGray}
            style={styles.icon}
          />
          <Text style={[styles.duration, { color: thirdGray }]}>{duration}</Text>
        </View>
      )}
      <CardTags tags={tags} />
    </>
  );
}

/**
 * Serves as width and height, so the picture is square: 66 for a design width of 400.
 */
const side = designWidth * 0.165;

/**
 * flex on the texts holds them to the room beside the picture; without it a long title would run
 * out of the row instead of wrapping.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 14, paddingVertical: 8 },
  picture: { borderRadius: 10, height: side, width: side },
  texts: { flex: 1, gap: 6 },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(15) },
  line: { alignItems: 'center', flexDirection: 'row', gap: 5 },
  icon: { height: 14, width: 14 },
  duration: { fontSize: actuatedNormalize(13) },
});
