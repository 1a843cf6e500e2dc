import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { ProgressMessage, progressOf } from '@/activity';
import { CardPicture, estimatedTimeText } from '@/catalog';
import { useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { getTags } from '@/core/rules';
import { store } from '@/core/store';
import { actuatedNormalize, designWidth, Text, useThemeColors } from '@/core/ui';
import { CardTags } from '@/core/ui/CardTags';
import { IconButton } from '@/core/ui/IconButton';
import { ProgressBar } from '@/core/ui/ProgressBar';
import type { LearningPathActivity, LearningPathCourse } from '@/net/records';
import { datesText, unitsText } from './courseTexts';

/** What shows of a course when it is unfolded. */
export function CourseDetails({ course }: { course: LearningPathCourse }) {
  useLanguage();
  const active = course.Activities.find((run) => run.IsRegistered && run.Status === 'ACTIVE');
  return (
    <View style={styles.details}>
      <Picture course={course} />
      <Fact icon={require('@assets/images/clockIcon.png')} text={estimatedTimeText(course)} />
      <Fact icon={require('@assets/images/bookIcon.png')} text={unitsText(course)} />
      <Fact icon={require('@assets/images/calendarIcon.png')} text={datesText(course)} />
      {active && <Progress run={active} />}
    </View>
  );
}

function Picture({ course }: { course: LearningPathCourse }) {
  const { description } = useLanguage();
  const { Image: picture, Description, CourseType } = course;
  return (
    <View style={styles.picture}>
      <CardPicture path={picture} />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      {!!Description && (
        <IconButton
          label={description}
          icon={require('@assets/images/infoIcon.png')}
          size={22}
          color="white"
          hitSlop={6}
          onPress={() => store.dispatch(show(modals.description, { description: Description }))}
          style={styles.info}
        />
      )}
      {!!CourseType?.Name && (
        <CardTags tags={[{ ...getTags().courseTag, text: CourseType.Name }]} style={styles.type} />
      )}
    </View>
  );
}

function Fact({ icon, text }: { icon: ImageSourcePropType; text: string }) {
  const { primaryTextColor: color } = useThemeColors();
  if (!text) return null;
  return (
    <View style={styles.fact}>
      <Image source={icon} tintColor={color} style={styles.icon} />
      <Text style={[styles.text, { color }]}>{text}</Text>
    </View>
  );
}

function Progress({ run }: { run: LearningPathActivity }) {
  const percentage = run.CompletionPercentage ?? 0;
  const progress = progressOf({
    successStatus: run.SuccessStatus,
    completionStatus: run.CompletionStatus,
    completionPercentage: percentage,
    endDate: run.EndDate,
  });
  // That it is over stands behind the title.
  const isOver = progress.message === 'activityExpired';
  return (
    <View style={styles.progress}>
      {!isOver && (
        <View style={styles.message}>
          <ProgressMessage {...progress} />
        </View>
      )}
      <ProgressBar colors={progress.bar} percentage={percentage} />
    </View>
  );
}

const styles = StyleSheet.create({
  details: { gap: 10, paddingEnd: designWidth / 20 },
  picture: {
    borderRadius: 10,
    height: actuatedNormalize(130),
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
  veil: { backgroundColor: 'rgba(0,0,0,0.3)' },
  info: { end: 0, padding: 12, position: 'absolute', top: 0 },
  type: { padding: 10 },
  fact: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  icon: { height: 17, width: 17 },
  text: { flexShrink: 1, fontSize: actuatedNormalize(14) },
  progress: { gap: 7 },
  message: { alignItems: 'center', flexDirection: 'row', gap: 6 },
});
