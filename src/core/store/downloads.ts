import { removeFile } from '@/platform/downloads';
import { forgetDownloadedItem } from './activity';
import { store } from './index';

/** Forgets a download; its file goes in the background, whether that works out or not. */
export function delDownloadedItem(unitId: number | string) {
  const { activities } = store.getState().activity.downloadedList;
  const fileUri = activities[unitId]?.fileUri;
  if (fileUri) void removeFile(fileUri).catch(() => undefined);
  return forgetDownloadedItem(unitId);
}
