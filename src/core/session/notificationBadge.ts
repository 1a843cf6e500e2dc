import { getNotifications } from '@/net/notifications';
import { setBadgeForNotifications } from '@/net/push';
import { store } from '../store';
import { setNotifications } from '../store/settings';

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
