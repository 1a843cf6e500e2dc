/*
 * Checks the helpers behind the notes list: which unit a new note is about, which notes carry
 * their unit's name, and which date is shown.
 */
import type { ContentNote } from '@/net/contentNotes';
import type { UnitRecord } from '@/net/records';
import { noteDate, unitForNotes, withUnitNames } from './notes';

/**
 * Only unitType is filled in, since canHaveNotes reads nothing else. The cases compare with toBe,
 * so they rely on these being the same objects throughout.
 */
const [lesson, exam, task, drill] = [0, 1, 4, 2].map(
  (unitType) => ({ unitType }) as UnitRecord,
) as [UnitRecord, UnitRecord, UnitRecord, UnitRecord];

test.each([
  ['the last selected', [lesson, drill], [drill], lesson],
  ['the next, when that is an exam or a task', [exam, task, drill], [lesson], drill],
  ['the first of all, when nothing is selected', [], [exam, drill, lesson], drill],
  ['nothing, when there are only exams', [exam], [exam], undefined],
])('a new note is about %s', (_, selected, all, expected) => {
  expect(unitForNotes(selected, all)).toBe(expected);
});

test("a unit's name stands once, also when its notes are apart", () => {
  const notes = ['A', 'A', 'B', 'A'].map((ContentName) => ({ ContentName }) as ContentNote);
  expect(withUnitNames(notes).map(({ ShowContentName }) => ShowContentName)).toEqual([
    ...[true, false, true, false],
  ]);
});

test('a note that was never changed has the date when it was added', () => {
  // A date in the year 0001 counts as none, so noteDate falls back to AddedDate; a real
  // UpdatedDate wins over it.
  const note = { AddedDate: '2026-05-04T09:30:00', UpdatedDate: '0001-01-01T00:00:00' };
  expect(noteDate(note as ContentNote)).toBe('04.05.2026 - 09:30');
  const changed = { ...note, UpdatedDate: '2026-05-05T10:00:00' };
  expect(noteDate(changed as ContentNote)).toBe('05.05.2026 - 10:00');
});
