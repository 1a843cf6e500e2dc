/*
 * Shows the like button of a course and changes the unit's record optimistically. A press writes
 * the expected state through change, asks the server, then writes what the server answered through
 * the same function.
 */
import { StyleSheet } from 'react-native';
import { useLanguage } from '@/core/language';
import { getAwards } from '@/core/session/awards';
import { headerEdge } from '@/core/ui/headers/edge';
import { LikeButton } from '@/core/ui/LikeButton';
import { turnLike } from '@/net/likes';
import type { CourseRecord, UnitRecord } from '@/net/records';

interface Props {
  course: CourseRecord;
  change: (how: (unit: UnitRecord) => UnitRecord) => void;
}

/**
 * The user's own flag counts first; liked stands in when that is null or undefined, but not when
 * it is false.
 */
const isLikedBy = ({ userHasLiked, liked }: CourseRecord) => userHasLiked ?? liked;

const liked = (unit: UnitRecord, isLiked: boolean): UnitRecord => {
  const { course } = unit;
  // A load may have brought the server's own state meanwhile.
  if (!course || isLikedBy(course) === isLiked) return unit;
  // A missing count starts at 0, so a first like gives 1, and taking a like back from 0 stays at
  // 0.
  const numberOfLikes = Math.max(0, (course.numberOfLikes ?? 0) + (isLiked ? 1 : -1));
  return { ...unit, course: { ...course, userHasLiked: isLiked, numberOfLikes } };
};

/** The heart in the header turns at once, and back when the server refuses. */
export function UnitLikes({ course, change }: Props) {
  const { likes } = useLanguage();
  const { objectID, numberOfLikes } = course;
  const isLiked = isLikedBy(course);

  async function press(): Promise<void> {
    if (objectID === undefined) return;
    change((unit) => liked(unit, !isLiked));
    const isLikedNow = await turnLike(objectID, !isLiked);
    // Does nothing when the server agrees. When it refuses a like, a count that went from 5 to 6
    // returns to 5.
    change((unit) => liked(unit, isLikedNow));
    if (isLikedNow && !isLiked) void getAwards();
  }

  return (
    <LikeButton
      isLiked={isLiked}
      label={`${numberOfLikes || 0} ${likes}`}
      text={numberOfLikes || 0}
      onPress={press}
      style={styles.likes}
    />
  );
}

const styles = StyleSheet.create({ likes: { marginEnd: headerEdge } });
