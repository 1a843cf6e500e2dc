import type { ActivityRecord, ContentEntry, UnitRecord } from '@/net/records';
import { renewed, selectionAfterLoad, selectionAfterReload, type Selection } from './selection';

/** Its `unitID` differs from its `id`, as on the servers. */
const unit = (id: number, isLocked = false): UnitRecord => ({
  ...{ id, unitID: id + 100, activity: 1, unitType: 0, isLocked },
});
const folder = (...unitordirectories: ContentEntry[]): ContentEntry => ({
  directory: { title: 'Folder', unitordirectories },
});
const activity: ActivityRecord = {
  ...{ id: 1, title: 'Course', nextUnit: 2 },
  unitordirectories: [{ unit: unit(1) }, folder({ unit: unit(2) }, folder({ unit: unit(3) }))],
};
const old = (id: number) => unit(id, true);

test.each<[string, Selection, selected: number | undefined]>([
  ['the next one', { unit: null }, 2],
  ['the one that the screen was opened for', { unit: null, wantedUnitID: 103 }, 3],
  ['none when that one is not there', { unit: null, wantedUnitID: 3 }, undefined],
  ['the one that played in the floating window', { unit: null, floatingId: 1 }, 1],
  ['that one also in place of the next', { unit: old(2), floatingId: 1 }, 1],
  ['the same as before', { unit: old(3) }, 3],
  ['what the user chose', { unit: old(3), byUser: true, floatingId: 1, wantedUnitID: 101 }, 3],
  ['the teaser, if the user chose that', { unit: null, byUser: true }, undefined],
])('a load selects %s', (_, selection, selected) => {
  const after = selectionAfterLoad(selection, activity);
  expect(after.unit?.id).toBe(selected);
  expect(after.unit?.isLocked).not.toBe(true);
  expect(after.wantedUnitID).toBeUndefined();
});

test.each<[string, contentFormat: number, Partial<UnitRecord>, isKept: boolean]>([
  ['renews slides', 6, {}, false],
  ['leaves a video as it is', 2, {}, true],
  ['renews a video that was locked', 2, { isLocked: true }, false],
  ['renews a video that had no address', 2, { playUrl: undefined }, false],
])('a reload %s', (_, contentFormat, fields, isKept) => {
  const course = { id: 1, title: '', contentFormat };
  const shown = { ...unit(3), course, playUrl: { playUrl: 'a' }, ...fields } as UnitRecord;
  const after = selectionAfterReload({ unit: shown, byUser: true }, activity);
  expect(after.unit).toEqual(isKept ? shown : unit(3));
});

test('a unit that has gone stays selected, unless it was to be renewed', () => {
  const gone = { unit: old(9) };
  expect(selectionAfterLoad(gone, activity).unit).toBe(gone.unit);
  expect(renewed(gone, activity).unit).toBeNull();
  expect(renewed({ unit: old(3) }, activity).unit).toEqual(unit(3));
});

test('nothing is selected in an activity without content', () => {
  const empty = { id: 1, title: 'Course' };
  expect(selectionAfterLoad({ unit: null }, empty).unit).toBeNull();
});
