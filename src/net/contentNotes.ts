import { outcomeOf, readReply, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import { isReadable, recordsOf } from './recordsOf';
import { restApi } from './rest';

export interface ContentNote {
  NoteID: number;
  /** The `unitID` of the unit that it is about. */
  ContentID: number;
  ContentName: string;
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

/** The server keeps the ends of lines as this text. */
const storedLineEnd = '&lt;br /&gt;';

/** All that the user has noted on the activity. */
export const getActivityContentNotes = (userID: number, activityID: number) =>
  outcomeOf(
    readReply(
      restApi.get<{ Notes?: ContentNote[] | null; Meta?: unknown } | null>(
        routeAddQueryParamater('/activities/GetContentNotes', { userID, activityID }),
        version2,
      ),
      (body) =>
        recordsOf(
          body?.Meta ? body.Notes : [],
          ({ NoteID, ContentName }) => NoteID && isReadable(NoteID, ContentName),
        ).map((note) => ({
          ...note,
          Note: String(note.Note ?? '').replaceAll(storedLineEnd, '\n'),
        })),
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
