import { activityUnitTypes, getUnitProperties } from '@/core/enumerations';
import { canGoDetail } from '@/core/rules';
import type { UnitRecord } from '@/net/records';

/** Whether the unit has a screen of its own. A task has one once the user is registered. */
export function hasDetail(unit: UnitRecord, isRegistered?: boolean): boolean {
  const { type } = getUnitProperties(unit);
  if (type === activityUnitTypes.task && !unit.isLocked && !isRegistered) return false;
  return canGoDetail(type);
}
