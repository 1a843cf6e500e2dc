/*
 * Lets people read, add, change and delete their own notes on units, held in the shared
 * world.notes. Adding and updating both pass through change, which checks the text first and then
 * runs the given save step, whose true or false becomes the reply. Updating and deleting find
 * their note through ownNote, so somebody else's note looks the same as a missing one.
 */
import dayjs from 'dayjs';
import type { ContentNote, ContentNoteRequest } from '../../src/net/contentNotes';
import { written } from '../company/courses/when';
import { findUnit } from '../learning/enrolments';
import { titleOf } from '../learning/units';
import { json } from '../replies';
import type { Area } from '../router';
import { now } from '../now';
import type { World } from '../world';
import { refusal, userRoutes, type Call } from './routes';

/** What somebody has noted on a unit. */
export interface Note extends ContentNote {
  /**
   * The owner and the activity serve for filtering here and are taken off before notes are sent.
   */
  userID: number;
  activityID: number;
}

const time = (world: World) => written(dayjs(now(world)));
/**
 * Windows and Unix line ends both become one escaped break, so "a\r\nb" is kept as "a&lt;br
 * /&gt;b".
 */
const stored = (text: string) => text.replace(/\r?\n/g, '&lt;br /&gt;');

/** Everybody has their own, whoever the request names. */
const ownNote = ({ world, person }: Call, id: unknown) =>
  world.notes.find(({ userID, NoteID }) => userID === person.userID && NoteID === Number(id));

/**
 * The limits apply to the text as sent, before stored lengthens it: a note of 4000 characters with
 * line breaks is accepted and takes more room once kept. Text of blanks alone counts as empty.
 */
function change(call: Call, save: (note: ContentNoteRequest & { NoteID?: number }) => boolean) {
  const note = call.request.body as ContentNoteRequest;
  if (!note.Note.trim() || note.Note.length > 4000) return refusal('1 to 4000 characters.', 400);
  return save(note) ? json(true) : refusal('No such note or unit.', 404);
}

export const notes: Area = (router) => {
  const { get, post, put, delete: remove } = userRoutes(router);

  get('activities/GetContentNotes', ({ request, world, person }) => {
    // Filtering gives a new array, so the sort does not disturb world.notes. Order is by unit,
    // then by note: note 9 on unit 3 comes before note 2 on unit 4.
    const Notes = world.notes
      .filter(({ userID }) => userID === person.userID)
      .filter(({ activityID }) => String(activityID) === request.query.get('activityID'))
      .sort((one, other) => one.ContentID - other.ContentID || one.NoteID - other.NoteID)
      .map(({ userID: _, activityID: __, ...note }) => note);
    return json({ Notes, Meta: { total: Notes.length } });
  });

  post('activities/InsertContentNote', (call) =>
    change(call, ({ ContentID, ActivityID, Note }) => {
      const { world, company, person } = call;
      const found = findUnit(world, company, ({ unitID }) => unitID === ContentID);
      // The unit has to belong to the activity that the request names; a unit found under another
      // activity ends in the 404 from change.
      if (found?.activity.record.id !== ActivityID) return false;
      world.notes.push({
        NoteID: world.nextID(),
        ContentID,
        ContentName: titleOf(found.unit.record) ?? '',
        Note: stored(Note),
        AddedDate: time(world),
        UpdatedDate: '0001-01-01T00:00:00',
        userID: person.userID,
        activityID: ActivityID,
      });
      return true;
    }),
  );

  put('activities/UpdateContentNote', (call) =>
    change(call, ({ NoteID, Note }) => {
      const note = ownNote(call, NoteID);
      // Changes the stored object in place, so its id, owner and AddedDate stay as they were.
      if (note) Object.assign(note, { Note: stored(Note), UpdatedDate: time(call.world) });
      return Boolean(note);
    }),
  );

  remove('activities/DeleteContentNote', (call) => {
    const note = ownNote(call, call.request.query.get('noteID'));
    if (!note) return refusal('No such note.', 404);
    // ownNote returns the very object held in the list, so indexOf finds it.
    call.world.notes.splice(call.world.notes.indexOf(note), 1);
    return json(true);
  });
};
