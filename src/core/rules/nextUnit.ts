import type { UnitRecord } from '@/net/records';
import { activityUnitTypes, getUnitProperties } from '../enumerations';

export interface NextUnit {
  unit: UnitRecord;
  /** Only from video to video, podcasts among them; another unit is just selected. */
  startsByItself: boolean;
}

const isVideo = (unit: UnitRecord) => getUnitProperties(unit).type === activityUnitTypes.video;

/** What follows a unit; nothing after the last. */
export function nextUnit(
  units: readonly UnitRecord[],
  current: UnitRecord | null,
): NextUnit | undefined {
  const place = units.findIndex(({ id }) => id === current?.id);
  const unit = place < 0 ? undefined : units[place + 1];
  return current && unit ? { unit, startsByItself: isVideo(current) && isVideo(unit) } : undefined;
}
