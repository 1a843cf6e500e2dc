import { activityUnitTypes, getUnitProperties } from '@/core/enumerations';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { unitCards } from '../cards';
import type { SlotVideo } from '../screen/context';
import { Teaser } from './Teaser';

interface Props {
  unit: UnitRecord | null;
  activity: ActivityRecord;
  video: SlotVideo;
}

/** The selected unit's card or player, else the teaser. A unit of an unknown kind leaves it black. */
export function UnitSlot({ unit, activity, video }: Props) {
  if (!unit) return <Teaser activity={activity} />;
  const { type } = getUnitProperties(unit);
  const Card = type === undefined ? undefined : unitCards[type];
  if (!Card) return null;
  const isVideo = type === activityUnitTypes.video;
  // One player plays on from video to video, and web content that was closed is followed up by the
  // card that opened it; the other cards begin anew with each unit.
  const goesOn = isVideo || type === activityUnitTypes.eLearning;
  return (
    <Card
      key={goesOn ? `kind ${type}` : unit.id}
      unit={unit}
      activity={activity}
      video={isVideo ? video : undefined}
    />
  );
}
