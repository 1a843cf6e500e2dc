/*
 * Finds out which extras an activity has and opens the one the user picks. The resources are
 * loaded once the activity is there, and the rows are worked out when both are known. Notes,
 * summary, comments and users lead to screens of their own; any other row is kept in `selected`
 * until `close`.
 */
import { useState } from 'react';
import { ActivityOtherTabs, LogPagesEnumaration } from '@/core/enumerations';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { areNotesOpen } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { useLoad } from '@/core/ui/useLoad';
import { getActivityResources } from '@/net/activities';
import type { ActivityRecord, AttachmentRecord, UnitRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { markAsCongratulated } from '../completion/congratulated';
import { otherMenuRows, type OtherMenuRow } from './otherMenu';

interface Options {
  /** None until the server has sent it. */
  loaded: ActivityRecord | null;
  units: UnitRecord[];
  selection: { chosen: UnitRecord[] };
}

/** None until they have been asked for. A registration can lead to another run, with its own. */
function useResources(activity: ActivityRecord | null): AttachmentRecord[] | null {
  // The key joins id and registration, such as `12/true`, so it changes when the user registers
  // even if the id stays.
  const { load } = useLoad(
    async () => activity && (await getActivityResources(activity.id)).data.attachments,
    activity ? `${activity.id}/${activity.isRegistered}` : '',
  );
  // A failed load counts as no resources, so that the other extras still appear. Null, by
  // contrast, means not known yet and holds back all rows.
  if (load.state === 'failed') return [];
  return load.state === 'ready' ? load.value : null;
}

/** The extras of the activity. Their tab, once there, stays. */
export function useOtherMenu({ loaded, units, selection }: Options) {
  const resources = useResources(loaded);
  const notesAreOpen = useSwitch(areNotesOpen);
  const [isOffered, setOffered] = useState(false);
  const [selected, setSelected] = useState<OtherMenuRow | null>(null);
  const rows =
    loaded && resources ? otherMenuRows({ activity: loaded, units, resources, notesAreOpen }) : [];
  // Setting state while rendering makes React render again at once, and the check of `isOffered`
  // keeps that from going on without end. Nothing sets it back, so the tab survives a moment
  // without rows, as when the resources load anew.
  if (rows.length > 0 && !isOffered) setOffered(true);

  function open(row: OtherMenuRow): void {
    if (!loaded) return;
    const { myNotes, courseSummary, askQuestionAndShare, users } = ActivityOtherTabs;
    switch (row.index) {
      case myNotes: {
        // Read when the row is pressed, not when the menu is drawn.
        const { chosen: selectedUnitsForNotes } = selection;
        const params = { activity: loaded, selectedUnitsForNotes, allUnits: units };
        return void NavigationService.navigate('ActivityMyNotes', params);
      }
      case courseSummary: {
        const Page = LogPagesEnumaration.Etkinlik_Detay_Sayfasi_Egitim_Ozeti;
        sendClickUserLog({ Page, ObjectID: loaded.objectID });
        const summary = loaded.summary?.value ?? '';
        return void NavigationService.navigate('ActivityCourseSummary', { summary });
      }
      case askQuestionAndShare: {
        markAsCongratulated(loaded);
        const params = { item: loaded, title: language.askQuestionAndShare, forActivity: true };
        return void NavigationService.navigate('CommentsMain', params);
      }
      case users:
        return void NavigationService.navigate('RegisteredUsers', { id: loaded.id });
      // The resources row ends up here: it is shown by whoever reads `selected`, without
      // navigation.
      default:
        setSelected(row);
    }
  }
  return {
    isOffered,
    rows,
    resources: resources ?? [],
    selected,
    open,
    close: () => setSelected(null),
  };
}
export type OtherMenu = ReturnType<typeof useOtherMenu>;
