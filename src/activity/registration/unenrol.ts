import { contentFormatType, unitType } from '@/core/enumerations';
import { language } from '@/core/language';
import { modals, show, type DataOf } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import { sessionOwner } from '@/core/store/owner';
import { refreshActivities } from '@/core/session/refreshActivities';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import {
  delPutParamsFromCach,
  isContentRefreshed,
  removeFromCongrats,
} from '@/core/store/activity';
import { delDownloadedItem } from '@/core/store/downloads';
import { removeExam } from '@/core/store/exam';
import { reportKey } from '@/core/store/progressReports';
import { handleSurveyBlacklist } from '@/core/store/survey';
import { deleteRecord } from '@/net/activities';
import type { ActivityRecord, ContentEntry, UnitRecord } from '@/net/records';

const unitsIn = (content?: readonly ContentEntry[]): UnitRecord[] =>
  (content ?? []).flatMap(({ unit, directory }) =>
    unit ? [unit] : unitsIn(directory?.unitordirectories),
  );

function forgetProgress({ unitID, unitType: type, course, exam }: UnitRecord): void {
  const owner = sessionOwner();
  if (owner && course?.contentFormat === contentFormatType.pdf) {
    const id = reportKey({ owner, unitId: unitID });
    store.dispatch(delPutParamsFromCach({ isPdf: true, id }));
  }
  if (type === unitType.exam && exam) store.dispatch(removeExam({ examCode: String(exam.id) }));
}

function deleteDownloads(activityId: number): void {
  const downloads = Object.entries(store.getState().activity.downloadedList.activities);
  for (const [key, { unit }] of downloads)
    if (unit.activity === activityId) store.dispatch(delDownloadedItem(key));
}

/** Takes the user out of an activity, with all that the app keeps of it, and leaves its screen. */
export async function unenrol(data: DataOf<'activityActions'>): Promise<void> {
  const { id, unitordirectories } = data.activity as ActivityRecord;
  const isDone = await perform(
    () => deleteRecord(id),
    () => {
      store.dispatch(show(modals.error, { text: language.unexpectedError }));
      NavigationService.goBack();
    },
  );
  if (!isDone) return;
  refreshActivities.raise();
  const forgetSurveys = { type: 'removeAllForTheActivity', data: { activityID: id } } as const;
  store.dispatch(handleSurveyBlacklist(forgetSurveys));
  if (isCatalogModeOpen()) store.dispatch(isContentRefreshed(true));
  unitsIn(unitordirectories).forEach(forgetProgress);
  if (data.userHasFavorited) data.func();
  store.dispatch(removeFromCongrats(id));
  store.dispatch(show(modals.info, { header: language.info, text: language.successfullDelete }));
  deleteDownloads(id);
  data.setDetachVideoCannotBePlayedWhenTheRecordingIsDeleted?.();
  NavigationService.goBack();
}
