/*
 * Draws a timer with the expected time and a heart with the number of likes, both in the caller's
 * color. The time and whether likes show are worked out from the item unless the caller passes its
 * own. A part that doesn't apply is left out, and without either no empty line takes up room.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { showNumberOfLikes } from '@/core/rules/switches';
import { getExpectedDurationText } from '@/core/text';
import { actuatedNormalize, Text } from '@/core/ui';
import type { ObjectListItem } from '@/net/records';

interface Props {
  item: Pick<
    Partial<ObjectListItem>,
    'expectedDuration' | 'expectedDurationDay' | 'numberOfLikes' | 'userHasLiked' | 'objectType'
  >;
  color: string;
  /** Where the time is written in another way. */
  duration?: string;
  /** Where the likes follow a rule of their own. */
  hasLikes?: boolean;
  /** The two stand at the ends of the line. */
  isSpread?: boolean;
}

/** How long the content takes and how many like it; nothing when neither is known. */
export function DurationAndLikes(props: Props) {
  // The default steps in only for undefined: a false from the caller hides the likes, and a true
  // shows them, whatever showNumberOfLikes says.
  const { item, color, hasLikes = showNumberOfLikes(item), isSpread } = props;
  // An empty text from the caller is kept as well, and hides the time instead of falling back to
  // the item's.
  const { duration = getExpectedDurationText(item) } = props;
  if (!duration && !hasLikes) return null;
  const heart = item.userHasLiked ? filledHeart : emptyHeart;
  return (
    <View style={[styles.line, isSpread && styles.spread]}>
      {!!duration && <Fact icon={timer} text={duration} color={color} canShrink />}
      {hasLikes && <Fact icon={heart} text={String(item.numberOfLikes)} color={color} />}
    </View>
  );
}

const timer: ImageSourcePropType = require('@assets/images/timerIcon.png');
const filledHeart: ImageSourcePropType = require('@assets/images/heartFilledIcon.png');
const emptyHeart: ImageSourcePropType = require('@assets/images/heartIcon.png');

interface FactProps {
  icon: ImageSourcePropType;
  text: string;
  color: string;
  canShrink?: boolean;
}

/**
 * Only the time is given canShrink, so on a tight line its text is cut short while the heart and
 * its count keep their width.
 */
const Fact = ({ icon, text, color, canShrink }: FactProps) => (
  <View style={[styles.fact, canShrink && styles.shrinking]}>
    <Image source={icon} tintColor={color} style={styles.icon} />
    <Text numberOfLines={1} style={[styles.text, { color }]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: { alignItems: 'center', columnGap: 9, flexDirection: 'row' },
  spread: { justifyContent: 'space-between' },
  fact: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  shrinking: { flexShrink: 1 },
  icon: { height: actuatedNormalize(15), width: actuatedNormalize(15) },
  text: { flexShrink: 1, fontSize: actuatedNormalize(14) },
});
