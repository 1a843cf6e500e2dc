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
  // One player plays on from video to video; a card begins anew with each unit.
  const isVideo = type === activityUnitTypes.video;
  return (
    <Card
      key={isVideo ? 'player' : unit.id}
      unit={unit}
      activity={activity}
      video={isVideo ? video : undefined}
    />
  );
}
