/*
 * Shows the progress of a learning path as a line of text above a segmented bar. The completion
 * status chooses the wording, the colour of the text and whether the thumb appears, while the
 * course counts decide the fraction and the fill. `segmentFills` turns the counts into one
 * percentage per segment, which becomes the width of the coloured part.
 */
import { Image, StyleSheet, View } from 'react-native';
import { activityCompletionStatus, type ActivityCompletionStatus } from '@/core/enumerations';
import { useLanguage, type LanguageKey } from '@/core/language';
import { actuatedNormalize, fontFamily, isRTL, Text } from '@/core/ui';
import { segmentFills } from './learningPath';

interface Props {
  completed: number;
  total: number;
  /** Paths of more courses share this many segments. */
  maxBarCount?: number;
  successColor?: string;
  defaultColor: string;
  defaultTextColor: string;
  completionStatus?: ActivityCompletionStatus;
}

/**
 * `completed` is renamed because the component has a prop of that name, which is a count and not a
 * status.
 */
const { completed: done, continues, notCompleted } = activityCompletionStatus;
const texts: Readonly<Record<number, LanguageKey>> = {
  [done]: 'completedShort',
  [continues]: 'continuesSession',
  [notCompleted]: 'youDidntStart',
};

/** How many courses of a path are done; it fills the width that it is given. */
export function LearningPathProgress(props: Props) {
  // The written count isn't capped but `aria-valuenow` is: 9 of 2 reads "9/2" with a value of 2,
  // so the value stays within the announced range.
  const { completed, total, completionStatus, defaultColor, defaultTextColor } = props;
  // With 10 segments, 7 of 30 courses fill two segments and 33 percent of the third, as each
  // segment stands for three courses.
  const { maxBarCount = 10, successColor = 'rgb(68, 205, 65)' } = props;
  const language = useLanguage();
  // Goes by the status and not by the counts: 5 of 5 without the completed status keeps the
  // default text colour and gets no thumb.
  const isDone = completionStatus === done;
  // A lookup needs a number, so a missing status is looked up as -1. Where the table has no entry
  // the text stays empty.
  const key = texts[completionStatus ?? -1];
  const color = isDone ? successColor : defaultTextColor;
  return (
    <View style={styles.progress}>
      <View style={styles.line}>
        <View style={styles.status}>
          {isDone && (
            <Image
              source={require('@assets/images/green-thumbsup.png')}
              tintColor={color}
              style={styles.icon}
            />
          )}
          <Text numberOfLines={1} style={[styles.text, { color }]}>
            {key && language[key]}
          </Text>
        </View>
        <Text style={[styles.text, { color }]}>
          {isRTL ? `${total}/${completed}` : `${completed}/${total}`}
        </Text>
      </View>
      <View
        accessibilityRole="progressbar"
        aria-valuemin={0}
        aria-valuemax={total}
        aria-valuenow={Math.min(completed, total)}
        style={styles.line}
      >
        {segmentFills(completed, total, maxBarCount).map((fill, index) => (
          <View
            key={index}
            style={[
              styles.segment,
              { backgroundColor: defaultColor },
              index > 0 && styles.nextSegment,
            ]}
          >
            <View style={[styles.fill, { backgroundColor: successColor, width: `${fill}%` }]} />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Segments share the width equally through `flex`, and `overflow` clips the fill to their rounded
 * corners.
 */
const styles = StyleSheet.create({
  progress: { gap: actuatedNormalize(8) },
  line: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  status: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 4 },
  icon: { height: actuatedNormalize(12), width: actuatedNormalize(12) },
  text: { flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
  segment: {
    borderRadius: actuatedNormalize(2),
    flex: 1,
    height: actuatedNormalize(8),
    overflow: 'hidden',
  },
  nextSegment: { marginStart: '1%' },
  fill: { height: '100%' },
});
