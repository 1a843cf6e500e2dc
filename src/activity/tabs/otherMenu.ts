/*
 * Pairs each possible extra with the condition for it, keeps the pairs that apply and drops the
 * conditions. The order of the pairs is the order of the menu.
 */
import { ActivityOtherTabs } from '@/core/enumerations';
import type { LanguageKey } from '@/core/language';
import type { ActivityRecord, AttachmentRecord, UnitRecord } from '@/net/records';
import { canHaveNotes } from '../notes/notes';

export interface OtherMenuRow {
  /**
   * Comes from `ActivityOtherTabs`, not from the place in the list, so rows left out don't shift
   * it.
   */
  index: number;
  title: LanguageKey;
}

interface Contents {
  activity: ActivityRecord;
  units: readonly UnitRecord[];
  resources: readonly AttachmentRecord[];
  notesAreOpen: boolean;
}

/** The extras of an activity that the user is registered to; without any there is no such tab. */
export function otherMenuRows({
  activity,
  units,
  resources,
  notesAreOpen,
}: Contents): OtherMenuRow[] {
  if (!activity.isRegistered) return [];
  const {
    myNotes,
    courseSummary,
    askQuestionAndShare,
    users,
    resources: files,
  } = ActivityOtherTabs;
  // An empty summary, a missing communication status and a status of 0 all count as absent. Notes
  // need both the switch and a suitable unit.
  const rows: [boolean, OtherMenuRow][] = [
    [notesAreOpen && units.some(canHaveNotes), { index: myNotes, title: 'myNotes' }],
    [Boolean(activity.summary?.value), { index: courseSummary, title: 'courseSummary' }],
    [Boolean(activity.commentsOpen), { index: askQuestionAndShare, title: 'askQuestionAndShare' }],
    [(activity.participantCommunicationStatus ?? 0) > 0, { index: users, title: 'usersList' }],
    [resources.length > 0, { index: files, title: 'resources' }],
  ];
  return rows.filter(([applies]) => applies).map(([, row]) => row);
}
