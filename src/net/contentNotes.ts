import { outcomeOf, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import { restApi } from './rest';

export interface ContentNote {
  NoteID: number;
  /** The `unitID` of the unit that it is about. */
  ContentID: number;
  ContentName: string;
  /** Its lines end with the escaped text "&lt;br /&gt;". */
  Note: string;
  AddedDate: string;
  /** "0001-01-01T00:00:00" when it never was. */
  UpdatedDate: string;
}

export interface ContentNoteRequest {
  ContentID: number;
  ActivityID: number;
  /** At most 4000 characters. */
  Note: string;
  UserID: number;
}

export const getActivityContentNotes = (userID: number, activityID: number) =>
  outcomeOf(
    restApi.get<{ Notes?: ContentNote[] | null; Meta?: unknown }>(
      routeAddQueryParamater('/activities/GetContentNotes', { userID, activityID }),
      version2,
    ),
  );

export const deleteActivityContentNote = (userID: number, noteID: number) =>
  outcomeOf(
    restApi.delete<unknown>(
      routeAddQueryParamater('/activities/DeleteContentNote', { userID, noteID }),
      version2,
    ),
  );

export const editActivityContentNote = (note: ContentNoteRequest & { NoteID: number }) =>
  outcomeOf(restApi.put<unknown>('/activities/UpdateContentNote', { ...note }, version2));

export const addActivityContentNote = (note: ContentNoteRequest) =>
  outcomeOf(restApi.post<unknown>('/activities/InsertContentNote', { ...note }, version2));
