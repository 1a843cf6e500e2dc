import { StyleSheet, View } from 'react-native';
import { activitySuccessStatus } from '@/core/enumerations';
import { turkishToUpper, useLanguage } from '@/core/language';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  fontFamily,
  smallText,
  Text,
  Touchable,
  useIsDark,
  useThemeColors,
} from '@/core/ui';
import { FoldArrow } from '@/core/ui/FoldArrow';
import type { LearningPathCourse } from '@/net/records';
import { CourseDetails } from './CourseDetails';
import { stateOf } from './courseTexts';

interface Props {
  course: LearningPathCourse;
  isLast: boolean;
  isUnfolded: boolean;
  onFold: () => void;
  onPress: (isRegisterButton: boolean) => void;
}

/** A step of the path, on the line that joins them all. */
export function CourseRow({ course, isLast, isUnfolded, onFold, onPress }: Props) {
  const { detail } = useLanguage();
  const { primaryTextColor } = useThemeColors();
  const isDone =
    course.IsCompleted === true &&
    course.Activities[0]?.SuccessStatus === activitySuccessStatus.successfull;
  const backgroundColor = isDone ? 'rgb(68, 205, 65)' : 'rgb(196, 196, 196)';
  const state = stateOf(course);
  return (
    <View style={styles.row}>
      <View style={styles.chain}>
        <View style={[styles.dot, { backgroundColor }]} />
        <View style={[styles.line, { backgroundColor }, isLast && styles.lastLine]} />
      </View>
      <View style={styles.body}>
        <View style={styles.head}>
          <Touchable onPress={() => onPress(false)} style={styles.main}>
            <Text style={[styles.title, { color: primaryTextColor }]}>
              {course.Title}
              {state && (
                <Text style={[styles.state, { color: state.color }]}>
                  {`  ●\u00a0${state.text.replaceAll(' ', '\u00a0')}`}
                </Text>
              )}
            </Text>
          </Touchable>
          <Touchable
            accessibilityLabel={`${detail}: ${course.Title}`}
            aria-expanded={isUnfolded}
            onPress={onFold}
            style={styles.fold}
          >
            <FoldArrow isUnfolded={isUnfolded} size={20} />
          </Touchable>
        </View>
        {isUnfolded && (
          <>
            {/* The title above does the same for keys and screen readers. */}
            <Touchable
              accessible={false}
              accessibilityRole={undefined}
              focusable={false}
              onPress={() => onPress(false)}
            >
              <CourseDetails course={course} />
            </Touchable>
            {course.IsRegistered === false && (
              <RegisterButton isOpen={course.Activities.length > 0} onPress={() => onPress(true)} />
            )}
          </>
        )}
      </View>
    </View>
  );
}

function RegisterButton({ isOpen, onPress }: { isOpen: boolean; onPress: () => void }) {
  const { register } = useLanguage();
  const { primaryTextColor, secondaryTextColor, tabTopBorderColor } = useThemeColors();
  // On the gray of the dark theme, gray can't be read.
  const closedColor = useIsDark() ? secondaryTextColor : Colors.buttonBgGrey;
  return (
    <Touchable
      onPress={onPress}
      style={[styles.button, { backgroundColor: isOpen ? primaryTextColor : tabTopBorderColor }]}
    >
      <Text style={[styles.buttonText, { color: isOpen ? secondaryTextColor : closedColor }]}>
        {turkishToUpper(register)}
      </Text>
    </Touchable>
  );
}

const edge = designWidth / 20;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingStart: edge },
  chain: { alignItems: 'center', paddingTop: 17, width: 14 },
  dot: { borderRadius: 7, height: 14, width: 14 },
  // Reaches the dot of the next step.
  line: { flex: 1, marginBottom: -17, width: 2 },
  lastLine: { marginBottom: 0 },
  body: { flex: 1, gap: 12, paddingBottom: 12, paddingStart: 12 },
  head: { flexDirection: 'row' },
  main: { flex: 1, justifyContent: 'center', minHeight: 48 },
  title: {
    fontFamily: fontFamily.semiBold,
    fontSize: actuatedNormalize(17),
    lineHeight: actuatedNormalize(24),
  },
  state: { fontSize: smallText(13) },
  fold: { alignItems: 'center', height: 48, justifyContent: 'center', width: 24 + 2 * edge },
  button: {
    alignItems: 'center',
    borderRadius: 10,
    justifyContent: 'center',
    marginEnd: edge,
    minHeight: 48,
    padding: 10,
  },
  buttonText: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(15) },
});
