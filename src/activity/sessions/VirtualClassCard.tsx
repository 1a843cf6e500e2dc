import { virtualClassStatus } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import { UnitCardButton } from '../cards/UnitCardButton';
import type { UnitCardProps } from '../screen/context';
import { joinSession } from './join';
import { SessionCard } from './SessionCard';

/** A class that meets online. */
export function VirtualClassCard({ unit, activity }: UnitCardProps) {
  const { join } = useLanguage();
  const isRegistered = Boolean(activity.isRegistered);
  const mayJoin = isRegistered && !unit.isLocked;
  return (
    <SessionCard
      unit={unit}
      isRegistered={isRegistered}
      action={(session) =>
        mayJoin &&
        session.playUrl?.playUrl &&
        session.virtualClassStatus !== virtualClassStatus.ended && (
          <UnitCardButton text={join} onPress={() => joinSession(unit, session)} />
        )
      }
    />
  );
}
