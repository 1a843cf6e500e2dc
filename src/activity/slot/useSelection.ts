import { useState } from 'react';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { renewed, selectionAfterLoad, selectionAfterReload, type Selection } from './selection';

/** Which unit the slot shows. */
export function useSelection(opened: Omit<Selection, 'unit'>) {
  const [selection, setSelection] = useState<Selection>({ unit: null, ...opened });
  /** For the notes: latest first. */
  const [chosen, setChosen] = useState<UnitRecord[]>([]);
  const { unit } = selection;
  if (unit && unit.id !== chosen[0]?.id) setChosen([unit, ...chosen]);

  return {
    unit,
    /** The user chose the teaser. */
    teaserIsChosen: Boolean(selection.byUser) && !unit,
    chosen,
    select: (wanted: UnitRecord | null) =>
      setSelection((now) => ({ ...now, unit: wanted, byUser: true })),
    /** Without the user having chosen it. */
    goTo: (next: UnitRecord) => setSelection({ unit: next }),
    followLoad: (activity: ActivityRecord) =>
      setSelection((now) => selectionAfterLoad(now, activity)),
    followReload: (activity: ActivityRecord) =>
      setSelection((now) => selectionAfterReload(now, activity)),
    renew: (activity: ActivityRecord) => setSelection((now) => renewed(now, activity)),
    forgetFloating: () => setSelection((now) => ({ ...now, floatingId: undefined })),
  };
}
export type SelectedUnit = ReturnType<typeof useSelection>;
