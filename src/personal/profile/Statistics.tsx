import { StyleSheet, View } from 'react-native';
import { getProgressConsts } from '@/core/enumerations';
import { turkishToUpper, useLanguage } from '@/core/language';
import { getTextFromSecond } from '@/core/text';
import { actuatedNormalize, Colors, fontFamily, Text, useIsDark, useThemeColors } from '@/core/ui';
import { ProgressTrack } from '@/core/ui/ProgressBar';
import type { CourseStats } from '@/net/records';
import { CourseStatusPieChart } from './CourseStatusPieChart';
import { LinearGradientText } from './LinearGradientText';
import { countsOf } from './slices';
import { courseWord, expiredLine, timeByKind, timeParts } from './statisticsFigures';
import { StatisticsCard } from './StatisticsCard';

interface Props {
  /** Of the chosen period. */
  stats: CourseStats;
  allTimes: CourseStats;
}

export function Statistics({ stats, allTimes }: Props) {
  const language = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  const courses = stats.CompletedCourseCount;
  const contents = stats.CompletedContentCount;
  const hasStates = Object.values(countsOf(stats)).some((count) => count > 0);
  const hasCourses = hasStates && stats.TotalCourseCount > 0;
  // Who has ever had a course sees the times of this year too, even where there are none.
  const noTime = allTimes.TotalCourseCount === 0 && language.notYetAnyTimeCourse;
  return (
    <>
      <StatisticsCard
        title={language.completedCoursesNum}
        empty={!courses && language.noCompletedCoursesYet}
      >
        <LinearGradientText>{courses}</LinearGradientText>
        <Text style={{ color }}>{courseWord(courses)}</Text>
      </StatisticsCard>
      <StatisticsCard
        title={language.totalHoursRatio}
        empty={!hasCourses && language.notYetRegisteredCourse}
      >
        <CourseStatusPieChart data={stats} />
        <Legend />
        <Text style={[styles.centred, { color }]}>
          {expiredLine(stats.ExpiredAndNotCompletedCourseCount)}
        </Text>
      </StatisticsCard>
      <StatisticsCard
        title={language.completedUnitNum}
        info={language.completedUnitCardInfo}
        empty={!contents && language.noCompletedUnitYet}
      >
        <LinearGradientText>{contents}</LinearGradientText>
        <Text style={{ color }}>{language.content}</Text>
      </StatisticsCard>
      <StatisticsCard title={language.totalHours} empty={noTime}>
        <Text style={[styles.centred, { color }]}>
          {timeParts(stats.TotalExpDuration).map(([number, unit]) => (
            <Text key={unit} style={styles.unit}>
              <Text style={styles.number}>{number}</Text> {unit}{' '}
            </Text>
          ))}
        </Text>
      </StatisticsCard>
      <StatisticsCard title={language.totalHoursDistribution} empty={noTime}>
        <TimeByKind stats={stats} />
      </StatisticsCard>
    </>
  );
}

function Legend() {
  const { notStartedYet, continues2, completed2 } = useLanguage();
  const theme = useThemeColors();
  const chips = [
    [theme.coursesNewColor, notStartedYet],
    [theme.coursesContinuingColor, continues2],
    [theme.coursesFinishedColor, completed2],
  ] as const;
  return (
    <View style={styles.legend}>
      {chips.map(([backgroundColor, text]) => (
        <View key={backgroundColor} style={styles.chip}>
          <View style={[styles.colour, { backgroundColor }]} />
          <Text style={[styles.small, { color: theme.primaryTextColor }]}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

function TimeByKind({ stats }: { stats: CourseStats }) {
  const { primaryTextColor: color, halfGray } = useThemeColors();
  const isDark = useIsDark();
  const labels = getProgressConsts();
  const rows = timeByKind(stats);
  const longest = rows[0]![1];
  return rows.map(([kind, seconds]) => (
    <View key={kind} style={styles.row}>
      <View style={styles.line}>
        <Text style={[styles.small, styles.label, { color }]}>{turkishToUpper(labels[kind])}</Text>
        <Text style={[styles.small, { color }]}>{getTextFromSecond(seconds).trim()}</Text>
      </View>
      <ProgressTrack
        colors={[Colors.successProgressStartColor, Colors.successProgressEndColor]}
        percentage={longest ? (100 * seconds) / longest : 0}
        height={6}
        trackColor={isDark ? halfGray : undefined}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  unit: { fontSize: actuatedNormalize(18) },
  number: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(60) },
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, justifyContent: 'center' },
  chip: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  colour: { borderRadius: 2, height: 14, width: 5 },
  small: { fontSize: actuatedNormalize(14) },
  row: { gap: 6, width: '100%' },
  line: { flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  label: { flexShrink: 1, fontFamily: fontFamily.semiBold },
});
