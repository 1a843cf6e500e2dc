import { getNotifications } from '@/net/notifications';
import { setIconBadge } from '@/platform/push';
import { store } from '../store';
import { setNotifications } from '../store/settings';
import { latestOnly } from './latest';

export const isUnseen = ({ isSeen }: { isSeen?: boolean }): boolean => isSeen === false;

export const setBadgeForNotifications = (list: readonly { isSeen?: boolean }[]): void =>
  setIconBadge(list.some(isUnseen) ? 1 : 0);

const startLoad = latestOnly();

/** Loads the notifications, which their list, the header's bell and the launcher's badge show. */
export async function loadNotifications(): Promise<void> {
  const isLatest = startLoad();
  const reply = await getNotifications();
  const list = reply.data;
  if (!list) throw reply;
  if (!isLatest()) return;
  store.dispatch(setNotifications(list));
  setBadgeForNotifications(list);
}

/** The last ones stay when there is no answer. */
export const initNotificationBadge = (): Promise<void> =>
  loadNotifications().catch(() => undefined);
