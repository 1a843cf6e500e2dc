import { unitType } from '@/core/enumerations';
import { language } from '@/core/language';
import { createListeners } from '@/core/listeners';
import { modals, show } from '@/core/modal';
import { writtenDate } from '@/core/rules';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import type { Outcome } from '@/net/calls';
import type { ContentNote } from '@/net/contentNotes';
import type { UnitRecord } from '@/net/records';

/** The server has them otherwise than a list may show them. */
export const notesChanged = createListeners();

/** Answers whether the server has done it. The user may go elsewhere meanwhile. */
export const changeNotes = (send: () => Promise<Outcome<unknown>>): Promise<boolean> =>
  perform(
    async () => {
      const outcome = await send();
      if (!outcome.isSuccess) throw outcome.error;
    },
    () => void store.dispatch(show(modals.error, { text: language.unexpectedError })),
    { isQuiet: true },
  );

const withoutNotes: readonly number[] = [unitType.exam, unitType.task];

/** Exams and tasks have none. */
export const canHaveNotes = (unit: UnitRecord): boolean => !withoutNotes.includes(unit.unitType);

/** What a new note is about: what the user selected last, or else the first that can have notes. */
export const unitForNotes = (
  selected: readonly UnitRecord[],
  all: readonly UnitRecord[],
): UnitRecord | undefined => [...selected, ...all].find(canHaveNotes);

export interface ShownNote extends ContentNote {
  /** It is the first about its unit. */
  ShowContentName: boolean;
}

export function withUnitNames(notes: readonly ContentNote[]): ShownNote[] {
  const named = new Set<string>();
  return notes.map((note) => {
    const ShowContentName = !named.has(note.ContentName);
    named.add(note.ContentName);
    return { ...note, ShowContentName };
  });
}

/** When it was last touched. */
export const noteDate = ({ UpdatedDate, AddedDate }: ContentNote): string => {
  const format = 'DD.MM.YYYY - HH:mm';
  return writtenDate(UpdatedDate, format) || writtenDate(AddedDate, format);
};
