import { store } from '@/core/store';
import type { DownloadedItem } from '@/core/store/activity';
import { delDownloadedItem } from '@/core/store/downloads';
import { checkRegisterToActivity } from '@/net/activities';
import type { UnitRecord } from '@/net/records';

const activityOf = ({ unit }: DownloadedItem) => (unit as UnitRecord | undefined)?.activity;

/** Whoever has left an activity doesn't keep what they downloaded of it. */
export async function deleteAllUnregisteredDownloadeds(): Promise<void> {
  const downloads = Object.entries(store.getState().activity.downloadedList.activities);
  for (const [unitId, download] of downloads) {
    const activity = activityOf(download);
    if (activity && !(await checkRegisterToActivity(activity)))
      store.dispatch(delDownloadedItem(unitId));
  }
}
