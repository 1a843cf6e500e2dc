/*
 * Runs a table of activities through the menu and compares the titles, order included. A case
 * names just what differs from a registered activity without units, resources or notes.
 */
import type { ActivityRecord, AttachmentRecord, UnitRecord } from '@/net/records';
import { otherMenuRows } from './otherMenu';

/**
 * Of the unit types used here, 0 brings the notes row while 1 and 4 don't.
 */
const video = { unitType: 0 } as UnitRecord;
const exam = { unitType: 1 } as UnitRecord;
const file = { id: 1 } as AttachmentRecord;

interface Case {
  activity?: Partial<ActivityRecord>;
  units?: UnitRecord[];
  resources?: AttachmentRecord[];
  notesAreOpen?: boolean;
}

test.each<[Case, titles: string[]]>([
  [{}, []],
  [{ notesAreOpen: true, units: [exam, { unitType: 4 } as UnitRecord] }, []],
  [{ notesAreOpen: true, units: [exam, video] }, ['myNotes']],
  [{ units: [video] }, []],
  [{ activity: { summary: { value: '' }, participantCommunicationStatus: 0 } }, []],
  [
    {
      activity: {
        summary: { value: 'In short' },
        participantCommunicationStatus: 1,
        commentsOpen: true,
      },
      resources: [file],
    },
    ['courseSummary', 'askQuestionAndShare', 'usersList', 'resources'],
  ],
  [{ activity: { isRegistered: false, commentsOpen: true }, resources: [file] }, []],
])('%j offers %j', ({ activity, ...given }, titles) => {
  // Later spreads win, so a case replaces the defaults. The activity is merged field by field:
  // `isRegistered: false` takes effect while id and title stay.
  const rows = otherMenuRows({
    activity: { id: 1, title: 'Course', isRegistered: true, ...activity },
    ...{ units: [], resources: [], notesAreOpen: false },
    ...given,
  });
  expect(rows.map(({ title }) => title)).toEqual(titles);
});
