import type { ContentNoteRequest } from '@/net/contentNotes';
import type { ActivityRecord, UnitRecord } from '@/net/records';

interface MyNotesParams {
  activity: Pick<ActivityRecord, 'id'>;
  /** What the user has selected in the activity, most recent first. */
  selectedUnitsForNotes: readonly UnitRecord[];
  allUnits: readonly UnitRecord[];
}

interface NoteParams extends ContentNoteRequest {
  isNew: boolean;
  /** None for a new one. */
  NoteID?: number;
}

declare module '@/core/navigation/routes' {
  interface RouteParams {
    ActivityMyNotes: MyNotesParams;
    NoteAddAndEdit: NoteParams;
  }
}
