import { getNotifications } from '@/net/notifications';
import { setIconBadge } from '@/platform/push';
import { store } from '../store';
import { setNotifications } from '../store/settings';

export const setBadgeForNotifications = (list: readonly { isSeen?: unknown }[]): void =>
  // Servers write "not seen" as false, 0 or "0".
  setIconBadge(list.some(({ isSeen }) => Number(isSeen) === 0) ? 1 : 0);

/** Loads the notifications, which the header's bell and the launcher's badge show. */
export async function initNotificationBadge(): Promise<void> {
  try {
    const { data } = await getNotifications();
    store.dispatch(setNotifications(data));
    setBadgeForNotifications(data);
  } catch {
    // The last ones stay.
  }
}
