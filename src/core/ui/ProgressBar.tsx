import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from '@/platform/gradient';
import { getPercentagePositionIsEnd } from '../text/numbers';
import { Colors } from '../theme/colors';
import { fontFamily, rtlTransform, smallText } from './sizes';
import { Text } from './Text';
import { useIsDark, useThemeColors } from '../theme';

interface Props {
  colors: readonly [string, string];
  /** 0 to 100. */
  percentage: number;
  /** Of the text; without it the theme's. */
  color?: string;
  /** Stands in place of the percentage. */
  children?: ReactNode;
}

interface TrackProps extends Pick<Props, 'colors' | 'percentage'> {
  height?: number;
  trackColor?: string;
}

/** The bar alone. */
export function ProgressTrack(props: TrackProps) {
  const { colors, percentage, height = 3, trackColor = Colors.emptyProgressColor } = props;
  const width = `${Math.min(100, Math.max(0, percentage))}%` as const;
  const borderRadius = Math.max(2, height / 2);
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuenow={percentage}
      aria-valuemin={0}
      aria-valuemax={100}
      style={[styles.track, { backgroundColor: trackColor, borderRadius, height }]}
    >
      <LinearGradient
        colors={colors}
        start={{ x: 0, y: 1 }}
        end={{ x: 0.8, y: 0 }}
        style={[styles.fill, { borderRadius, width }, rtlTransform]}
      />
    </View>
  );
}

export function ProgressBar({ colors, percentage, color, children }: Props) {
  const { primaryTextColor, halfGray } = useThemeColors();
  // On black, the light gray of an empty bar would look like a full one.
  const isOnBlack = useIsDark() && !color;
  return (
    <View style={styles.line}>
      <View style={styles.rest}>
        <ProgressTrack
          colors={colors}
          percentage={percentage}
          trackColor={isOnBlack ? halfGray : undefined}
        />
      </View>
      {children ?? (
        <Text style={[styles.percentage, { color: color ?? primaryTextColor }]}>
          {getPercentagePositionIsEnd() ? `${percentage}%` : `%${percentage}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  rest: { flex: 1 },
  track: { overflow: 'hidden' },
  fill: { height: '100%' },
  percentage: { fontFamily: fontFamily.semiBold, fontSize: smallText(13) },
});
