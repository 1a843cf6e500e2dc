/*
 * Draws the line that tells how an activity stands: a countdown or an outcome tag first, then the
 * activity's other tags. A StateLabel holds either a tag or a time, and the checks for these keys
 * decide which of the two is drawn.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getPriorityTag, type CountdownText } from '@/core/rules';
import { actuatedNormalize, fontFamily, smallText, Text } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import type { ActivityRecord } from '@/net/records';
import type { StateLabel } from '../stateLabel';

export function TimeLeft({ time: { icon, text } }: { time: CountdownText }) {
  return (
    <View style={styles.time}>
      {icon && <Image source={icon} tintColor="white" style={styles.icon} />}
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

/** The activity's tags, without what its label says already. */
export function activityTags(activity: ActivityRecord, label?: StateLabel) {
  // Without an outcome tag there is no text to match, so a countdown takes no tag away.
  const said = label && 'tag' in label ? label.tag.text : undefined;
  // Tags are compared by their text alone, so a repeated word is dropped even if its tag looks
  // different.
  return getPriorityTag(activity).filter(({ text }) => text !== said);
}

/** How the activity stands, before its tags. */
export function StateAndTags({ activity, label, hasTags }: Props) {
  // This switches off only the activity's own tags; an outcome from the label still shows.
  const tags = hasTags ? activityTags(activity, label) : [];
  return (
    <View style={styles.row}>
      {label && 'time' in label && <TimeLeft time={label.time} />}
      <CardTags tags={label && 'tag' in label ? [label.tag, ...tags] : tags} />
    </View>
  );
}

interface Props {
  activity: ActivityRecord;
  label?: StateLabel;
  hasTags: boolean;
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', columnGap: 10, flexDirection: 'row', flexWrap: 'wrap', rowGap: 5 },
  time: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 5 },
  icon: { height: actuatedNormalize(15), width: actuatedNormalize(15) },
  text: {
    color: 'white',
    flexShrink: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: smallText(13),
  },
});
