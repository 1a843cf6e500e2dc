import { Suspense, useEffect, useEffectEvent } from 'react';
import { UnitVideoPlayer } from '@/players';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { blockedStartText } from './blockedStart';
import { ClosedUnitCard } from './ClosedUnitCard';

/** The player, for who may watch. */
export function VideoUnitCard(props: UnitCardProps) {
  const { unit, activity, video } = props;
  const { getActivityDetail } = useActivityScreen();
  /** Where a survey waits, the user starts it. */
  const goesOn = Boolean(video?.playVideoFromDetach) && !activity.surveys?.length;
  const clearDetachProps = useEffectEvent(() => video?.clearDetachProps());
  useEffect(() => {
    // The player, whose effects come first, has started.
    if (goesOn) clearDetachProps();
  }, [goesOn]);
  if (!video || !activity.isRegistered || blockedStartText(unit) !== undefined)
    return <ClosedUnitCard unit={unit} />;
  return (
    <Suspense>
      <UnitVideoPlayer
        {...video}
        unit={unit}
        autoStart={video.autoStart || goesOn}
        getActivityDetail={getActivityDetail}
      />
    </Suspense>
  );
}
