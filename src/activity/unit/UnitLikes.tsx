import { useRef } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { getAwards } from '@/core/session/awards';
import { actuatedNormalize, Colors, fontFamily, Text, Touchable, useThemeColors } from '@/core/ui';
import { headerEdge } from '@/core/ui/headers/edge';
import { likeObject, undoLikeObject } from '@/net/activities';
import type { CourseRecord, UnitRecord } from '@/net/records';

interface Props {
  course: CourseRecord;
  change: (how: (unit: UnitRecord) => UnitRecord) => void;
}

const isLikedBy = ({ userHasLiked, liked }: CourseRecord) => userHasLiked ?? liked;

const liked = (unit: UnitRecord, isLiked: boolean): UnitRecord => {
  const { course } = unit;
  // A load may have brought the server's own state meanwhile.
  if (!course || isLikedBy(course) === isLiked) return unit;
  const numberOfLikes = Math.max(0, (course.numberOfLikes ?? 0) + (isLiked ? 1 : -1));
  return { ...unit, course: { ...course, userHasLiked: isLiked, numberOfLikes } };
};

/** The heart in the header turns at once, and back when the server refuses. */
export function UnitLikes({ course, change }: Props) {
  const { likes } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const isSending = useRef(false);
  const { objectID, numberOfLikes } = course;
  const isLiked = isLikedBy(course);
  const color = isLiked ? Colors.primaryRed : primaryTextColor;

  async function press(): Promise<void> {
    if (objectID === undefined || isSending.current) return;
    isSending.current = true;
    change((unit) => liked(unit, !isLiked));
    try {
      await (isLiked ? undoLikeObject(objectID) : likeObject(objectID));
      if (!isLiked) void getAwards();
    } catch {
      change((unit) => liked(unit, Boolean(isLiked)));
    }
    isSending.current = false;
  }

  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={`${numberOfLikes || 0} ${likes}`}
      aria-checked={Boolean(isLiked)}
      // Until the whole record is there, nobody knows which way it turns.
      disabled={isLiked === undefined}
      hitSlop={8}
      onPress={() => void press()}
      style={styles.likes}
    >
      <Text style={[styles.count, { color }]}>{numberOfLikes || 0}</Text>
      <Image
        source={
          isLiked
            ? require('@assets/images/heartFilledIcon.png')
            : require('@assets/images/heartIcon.png')
        }
        tintColor={color}
        style={styles.heart}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  likes: { alignItems: 'center', flexDirection: 'row', gap: 6, marginEnd: headerEdge },
  count: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(14) },
  heart: { height: 22, width: 22 },
});
