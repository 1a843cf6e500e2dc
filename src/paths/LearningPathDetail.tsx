/*
 * Shows one learning path as a scrolling page, with the state of the whole path on top and its
 * courses below. The route's `id` goes to `useLearningPath`, and `Loaded` calls for `Path` with
 * the value that came. Which courses are unfolded is kept in that same value, beside the path, so
 * folding and likes both go through `change`, while pulling down goes through `reload`. A press on
 * a course first hands the unfolded ids to `keepOpened`, for a load without them starts again from
 * `unfoldedAtFirst`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { FoldArrow } from '@/core/ui/FoldArrow';
import { useHeader } from '@/core/ui/headers/useHeader';
import { Loaded } from '@/core/ui/Loaded';
import { PullToRefresh } from '@/core/ui/PullToRefresh';
import { CourseRow } from './CourseRow';
import { PathHead } from './PathHead';
import { useLearningPath, type ShownPath } from './useLearningPath';
import { onPressCourse } from './onPressCourse';

/** A learning path: its courses one after the other, and how far the user has come. */
export default function LearningPathDetail() {
  const { id } = useParams('LearningPathDetail');
  useHeader({ title: useLanguage().learningPath });
  const from = useLearningPath(id);
  return <Loaded from={from}>{(shown) => <Path {...from} shown={shown} />}</Loaded>;
}

/**
 * `load` is left out because `Loaded` has already taken the value from it and passes it on as
 * `shown`.
 */
interface Props extends Omit<ReturnType<typeof useLearningPath>, 'load'> {
  shown: ShownPath;
}

function Path({ shown, change, reload, keepOpened }: Props) {
  const { path, openedCourses } = shown;
  const { backgroundColor } = useThemeColors();
  const courses = path.Courses;
  // Works on the value as it is at that moment, so a like shown in the meantime isn't overwritten
  // by an older path.
  const unfold = (ids: readonly number[]) => change((now) => ({ ...now, openedCourses: ids }));
  const press = onPressCourse({
    courses,
    reload,
    // Binds the ids of this render, so `onPressCourse` can keep them without knowing the page's
    // state.
    keepOpened: () => keepOpened(openedCourses),
  });
  // For ids 1, 2, 3 with 1 and 3 unfolded this is false, and the head unfolds all three; the next
  // press empties the list. `every` is also true of no courses, but then the head isn't drawn.
  const areAllUnfolded = courses.every(({ Id }) => openedCourses.includes(Id));
  return (
    <ScrollView
      style={{ backgroundColor }}
      contentContainerStyle={styles.page}
      refreshControl={<PullToRefresh refreshing={false} onRefresh={() => void reload()} />}
    >
      <PathHead path={path} change={change} reload={reload} />
      {courses.length > 0 && (
        <ListHead
          isUnfolded={areAllUnfolded}
          onPress={() => unfold(areAllUnfolded ? [] : courses.map(({ Id }) => Id))}
        />
      )}
      {courses.map((course, place) => {
        const isUnfolded = openedCourses.includes(course.Id);
        // With 4 and 7 unfolded, a press on 7 leaves [4] and a press on 9 gives [4, 7, 9].
        const others = openedCourses.filter((id) => id !== course.Id);
        return (
          <CourseRow
            key={course.Id}
            course={course}
            isLast={place === courses.length - 1}
            isUnfolded={isUnfolded}
            onFold={() => unfold(isUnfolded ? others : [...others, course.Id])}
            onPress={(isRegisterButton) => press(course, isRegisterButton)}
          />
        );
      })}
    </ScrollView>
  );
}

/** Unfolds all courses, or folds them. */
function ListHead({ isUnfolded, onPress }: { isUnfolded: boolean; onPress: () => void }) {
  // Holds no state: both arrows and `aria-expanded` follow the flag worked out in `Path`, so they
  // also turn when the last course is unfolded by its own row.
  const { educations, seeAll } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={styles.listHead}>
      <Touchable
        accessibilityLabel={seeAll}
        aria-expanded={isUnfolded}
        hitSlop={8}
        onPress={onPress}
        style={styles.arrows}
      >
        <FoldArrow isUnfolded={isUnfolded} size={20} />
        <View style={styles.second}>
          <FoldArrow isUnfolded={isUnfolded} size={20} />
        </View>
      </Touchable>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {educations}
      </Text>
    </View>
  );
}

/**
 * The negative margin of `second` pulls the lower arrow up into the upper one, so the two look
 * like one double arrow.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: actuatedNormalize(32) },
  listHead: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: designWidth / 20,
    paddingVertical: actuatedNormalize(18),
  },
  arrows: { alignItems: 'center', justifyContent: 'center', minHeight: 32, minWidth: 28 },
  second: { marginTop: -12 },
  title: { flexShrink: 1, fontFamily: fontFamily.bold, fontSize: actuatedNormalize(20) },
});
