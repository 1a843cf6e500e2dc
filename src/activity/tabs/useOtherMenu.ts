import { useState } from 'react';
import { ActivityOtherTabs, initialLogObject, LogPagesEnumaration } from '@/core/enumerations';
import { language } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { areNotesOpen } from '@/core/session/switches';
import { useSwitch } from '@/core/session/useSwitch';
import type { ActivityRecord, AttachmentRecord, UnitRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { markAsCongratulated } from '../completion/congratulated';
import { otherMenuRows, type OtherMenuRow } from './otherMenu';

interface Options {
  /** None until the server has sent it. */
  loaded: ActivityRecord | null;
  /** None until they have been asked for. */
  resources: AttachmentRecord[] | null;
  units: UnitRecord[];
  selection: { chosen: UnitRecord[] };
}

/** The extras of the activity. Their tab, once there, stays. */
export function useOtherMenu({ loaded, resources, units, selection }: Options) {
  const notesAreOpen = useSwitch(areNotesOpen);
  const [isOffered, setOffered] = useState(false);
  const [selected, setSelected] = useState<OtherMenuRow | null>(null);
  const rows =
    loaded && resources ? otherMenuRows({ activity: loaded, units, resources, notesAreOpen }) : [];
  if (rows.length > 0 && !isOffered) setOffered(true);

  function open(row: OtherMenuRow): void {
    if (!loaded) return;
    const { myNotes, courseSummary, askQuestionAndShare, users } = ActivityOtherTabs;
    switch (row.index) {
      case myNotes: {
        const { chosen: selectedUnitsForNotes } = selection;
        const params = { activity: loaded, selectedUnitsForNotes, allUnits: units };
        return void NavigationService.navigate('ActivityMyNotes', params);
      }
      case courseSummary: {
        const Page = LogPagesEnumaration.Etkinlik_Detay_Sayfasi_Egitim_Ozeti;
        sendClickUserLog({ ...initialLogObject, Page, ObjectID: loaded.objectID });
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
