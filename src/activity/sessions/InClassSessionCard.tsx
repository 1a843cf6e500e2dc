import { followUnit } from '@/core/navigation/followUnit';
import { withCommas } from '@/core/text';
import { htmlWords } from '@/core/text/htmlWords';
import type { SessionRecord } from '@/net/records';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { checkIn, useCanCheckIn } from './checkIn';
import { CheckInButton } from './CheckInButton';
import { SessionCard } from './SessionCard';

const placeOf = ({ hall }: SessionRecord): string =>
  withCommas([hall?.hallName, hall?.facilityName, htmlWords(hall?.city)]);

/** A class in a building: when and where it meets, and that the user has come. */
export function InClassSessionCard({ unit, activity }: UnitCardProps) {
  const { getActivityDetail } = useActivityScreen();
  const isRegistered = Boolean(activity.isRegistered);
  const canCheckIn = useCanCheckIn(unit, isRegistered);
  const reload = () => followUnit(unit, getActivityDetail);
  return (
    <SessionCard
      unit={unit}
      isRegistered={isRegistered}
      place={placeOf}
      action={(session) =>
        canCheckIn(session) && <CheckInButton onPress={() => void checkIn(unit, session, reload)} />
      }
    />
  );
}
