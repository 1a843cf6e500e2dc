import { Suspense } from 'react';
import { UnitVideoPlayer } from '@/players';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { blockedStartText } from './blockedStart';
import { PlainUnitCard } from './PlainUnitCard';

/** The player, for who may watch. */
export function VideoUnitCard(props: UnitCardProps) {
  const { unit, activity, video } = props;
  const { getActivityDetail } = useActivityScreen();
  if (!video || !activity.isRegistered || blockedStartText(unit) !== undefined)
    return <PlainUnitCard {...props} />;
  return (
    <Suspense>
      <UnitVideoPlayer {...video} unit={unit} getActivityDetail={getActivityDetail} />
    </Suspense>
  );
}
