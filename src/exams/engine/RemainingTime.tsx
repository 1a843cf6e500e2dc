/*
 * Draws the time left as a clock over a bar that fills up as the time is used. It reads the
 * remaining seconds from the store by itself, so a tick draws this component without the question
 * around it. The whole time comes from the exam record, and the bar's width is the used share of
 * it.
 */
import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLanguage } from '@/core/language';
import { useAppSelector } from '@/core/store';
import { clockText } from '@/core/text';
import { Colors, fontFamily, sized, Text, useThemeColors } from '@/core/ui';
import type { ExamRecord } from '../records';

/** The only part of the exam that is drawn every second. */
export function RemainingTime({ exam }: { exam: ExamRecord }) {
  const { remainingTime: label } = useLanguage();
  const { primaryTextColor: color, examBackground } = useThemeColors();
  // An exam that has left the store counts as 0 seconds.
  const remaining =
    useAppSelector(({ exam: { exams } }) => exams[exam.examCode]?.remainingTime) ?? 0;
  const whole = exam.startTime;
  // With 450 of 600 seconds left this is 0.25. The limits keep the bar between empty and full when
  // the time left exceeds the whole or falls to -1, and without a whole time nothing is divided.
  const used = whole && remaining ? Math.min(1, Math.max(0, (whole - remaining) / whole)) : 0;
  // The width moves in steps of half a percent: a third used gives 67 / 2, so 33.5%. The timer
  // runs down to -1, which the clock shows as 0.
  return (
    <View
      accessibilityRole="timer"
      accessibilityLabel={label}
      style={[styles.bar, { backgroundColor: examBackground }]}
    >
      <View style={[styles.used, { width: `${Math.round(used * 200) / 2}%` }]} />
      <View style={ownLayer}>
        <Text style={[styles.text, { color }]}>{clockText(Math.max(0, remaining))}</Text>
      </View>
      <Image
        source={require('@assets/images/clockIcon.png')}
        tintColor={color}
        style={styles.icon}
      />
    </View>
  );
}

/** A browser then paints nothing else every second. */
const ownLayer = { willChange: 'transform' } as ViewStyle;

const styles = StyleSheet.create({
  bar: {
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: 10,
    flexDirection: 'row',
    height: 20,
    justifyContent: 'center',
    overflow: 'hidden',
    width: '90%',
  },
  // From where lines begin, in either direction of writing.
  used: {
    backgroundColor: Colors.unitTouchableTextColor,
    bottom: 0,
    opacity: 0.35,
    position: 'absolute',
    start: 0,
    top: 0,
  },
  text: { fontFamily: fontFamily.semiBold, fontSize: sized(13), fontVariant: ['tabular-nums'] },
  icon: { end: 6, height: 12, position: 'absolute', width: 12 },
});
