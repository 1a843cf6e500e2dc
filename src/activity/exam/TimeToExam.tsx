import { StyleSheet, View } from 'react-native';
import { turkishToUpper, useLanguage } from '@/core/language';
import type { TimeLeft } from '@/core/rules';
import { actuatedNormalize, fontFamily, isRTL, smallText, Text } from '@/core/ui';

export function TimeToExam({ left: { hours, mins = 0, secs = 0 } }: { left: TimeLeft }) {
  const { hourShort, minuteShort, secondShort } = useLanguage();
  const parts = [
    [hours, hourShort],
    [mins, minuteShort],
    [secs, secondShort],
  ] as const;
  return (
    <View accessibilityRole="timer" style={styles.row}>
      {parts.map(([value, label], index) => (
        <View key={index} style={styles.row}>
          {index > 0 && <Text style={styles.number}>:</Text>}
          <View style={styles.part}>
            <Text style={styles.number}>{Math.max(0, value)}</Text>
            <Text style={styles.label}>{turkishToUpper(label)}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // The time of a clock is written this way in every language.
  row: { flexDirection: isRTL ? 'row-reverse' : 'row' },
  part: { alignItems: 'center', minWidth: actuatedNormalize(46) },
  number: {
    color: 'white',
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(22),
    fontVariant: ['tabular-nums'],
  },
  label: { color: 'white', fontSize: smallText(12) },
});
