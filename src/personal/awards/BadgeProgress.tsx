import { View } from 'react-native';
import { Colors } from '@/core/ui';
import { ProgressTrack } from '@/core/ui/ProgressBar';
import type { Badge } from '@/net/gamification';
import { percentOf, sumsOf } from './shares';
import { Sums } from './Sums';

interface Props {
  badge: Badge;
  width: number;
  height: number;
  /** Of the points while some are there and some are missing. */
  color: string;
  /** Of what is missing; without it a light gray. */
  trackColor?: string;
}

const colors = [Colors.badgeGradient1, Colors.badgeGradient2] as const;

/** How far the user has come with all that a badge is given for. */
export function BadgeProgress({ badge: { causes }, width, height, color, trackColor }: Props) {
  const { reached, needed } = sumsOf(causes);
  const isUnderWay = reached !== 0 && reached !== needed;
  const gray = Colors.primaryGray;
  return (
    <View style={{ gap: 4, width }}>
      <ProgressTrack
        colors={colors}
        percentage={percentOf(reached, needed)}
        height={height}
        trackColor={trackColor}
      />
      <Sums reached={reached} needed={needed} color={isUnderWay ? color : gray} restColor={gray} />
    </View>
  );
}
