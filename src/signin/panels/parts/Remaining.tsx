/*
 * Shows the time a code has left, either as a line of words or as a large clock. Both take the
 * whole number of seconds and split it with `partsOf`; neither counts down itself, so the caller
 * has to pass a new number as time goes by.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize, Colors, fontFamily, isRTL, StyleVariables, Text } from '@/core/ui';

interface Props {
  seconds: number;
}

/**
 * Expects whole seconds from 0 up: 119 gives 1 and 59, 120 gives 2 and 0. A number below 0 would
 * make both parts negative.
 */
const partsOf = (seconds: number) => [Math.floor(seconds / 60), seconds % 60] as const;

/** How long a code is still good, in words. */
export function RemainingWords({ seconds: total }: Props) {
  const { remainingTime, minute, second } = useLanguage();
  const [minutes, seconds] = partsOf(total);
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{remainingTime}</Text>
      <Text style={styles.words}>
        {minutes} {minute}, {seconds} {second}
      </Text>
    </View>
  );
}

/** The same, as a large clock. */
export function RemainingClock({ seconds: total }: Props) {
  const { remainingTime, minuteShort, secondShort } = useLanguage();
  const [minutes, seconds] = partsOf(total);
  // Just the seconds are padded, so 65 is read out as 1:05. The tests match this label from its
  // start, which a padded minute would break.
  const shown = [String(minutes), String(seconds).padStart(2, '0')] as const;
  return (
    <View style={styles.centered}>
      <Text style={styles.label}>{remainingTime}</Text>
      <View style={styles.clock} accessible accessibilityRole="timer" aria-label={shown.join(':')}>
        <Unit value={shown[0]} name={minuteShort} />
        <Text style={styles.digits}>:</Text>
        <Unit value={shown[1]} name={secondShort} />
      </View>
    </View>
  );
}

/**
 * May stand below the components that use it, because they run only after the whole module has
 * been loaded; the same goes for `styles`.
 */
const Unit = ({ value, name }: { value: string; name: string }) => (
  <View style={styles.unit}>
    <Text style={styles.digits}>{value}</Text>
    <Text style={styles.name}>{name.toUpperCase()}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
  centered: { alignItems: 'center', gap: 4 },
  label: {
    color: Colors.primaryGray,
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.cancelText,
  },
  words: {
    color: Colors.loginTextColor,
    fontFamily: fontFamily.bold,
    fontSize: StyleVariables.cancelText,
  },
  // A clock reads from left to right in every script.
  clock: { flexDirection: isRTL ? 'row-reverse' : 'row', gap: 2 },
  unit: { alignItems: 'center' },
  digits: {
    color: Colors.loginTextColor,
    fontFamily: fontFamily.bold,
    fontSize: actuatedNormalize(44),
    lineHeight: actuatedNormalize(52),
    fontVariant: ['tabular-nums'],
  },
  name: {
    color: Colors.primaryGray,
    fontFamily: fontFamily.semiBold,
    fontSize: StyleVariables.cardSmallText,
  },
});
