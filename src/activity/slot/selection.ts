import { activityUnitTypes, getUnitProperties } from '@/core/enumerations';
import { findUnit } from '@/core/rules';
import type { ActivityRecord, UnitProgressId, UnitRecord, UnitRecordId } from '@/net/records';
import { blockedStartText } from '../cards/blockedStart';

/** What the slot shows: a unit, or with null the teaser or the activity's picture. */
export interface Selection {
  unit: UnitRecord | null;
  /** The user chose it: no load puts another in its place. */
  byUser?: boolean;
  /** What the screen was opened for; the first load uses it up. */
  wantedUnitID?: UnitProgressId;
  /** The unit whose video comes back from the floating window. */
  floatingId?: UnitRecordId;
}

const byId = (activity: ActivityRecord, id?: UnitRecordId) =>
  findUnit(activity.unitordirectories, (unit) => unit.id === id);

function unitAfterLoad(selection: Selection, activity: ActivityRecord) {
  const { unit, byUser, wantedUnitID, floatingId } = selection;
  if (byUser) return unit && byId(activity, unit.id);
  if (!unit && wantedUnitID !== undefined)
    return findUnit(activity.unitordirectories, ({ unitID }) => unitID === wantedUnitID);
  return byId(activity, floatingId ?? (unit ? unit.id : activity.nextUnit));
}

/** What is selected once the activity has come from the server. */
export const selectionAfterLoad = (selection: Selection, activity: ActivityRecord): Selection => ({
  ...selection,
  unit: unitAfterLoad(selection, activity) ?? selection.unit,
  wantedUnitID: undefined,
});

const isInPlayer = (unit: UnitRecord): boolean =>
  getUnitProperties(unit).type === activityUnitTypes.video &&
  Boolean(unit.playUrl) &&
  blockedStartText(unit) === undefined;

/** After a load that nobody asked for. A video may be playing: it stays exactly as it is. */
export const selectionAfterReload = (selection: Selection, activity: ActivityRecord): Selection =>
  selection.unit && isInPlayer(selection.unit)
    ? selection
    : selectionAfterLoad(selection, activity);

/** The same unit as it is now; nothing when the activity no longer has it. */
export const renewed = (selection: Selection, activity: ActivityRecord): Selection => ({
  ...selection,
  unit: byId(activity, selection.unit?.id) ?? null,
});
