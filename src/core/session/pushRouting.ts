import { postNotification } from '@/net/notifications';
import { setBadgeForNotifications, type PushObject } from '@/net/push';
import { NavigationService } from '../navigation';
import { store } from '../store';
import { setNotifications } from '../store/settings';

/** Marks a notification as read here; the server learns it by the report of the tap. */
export function readPushNotification(pushUniqueID: PushObject['pushUniqueID']): void {
  const notifications = store
    .getState()
    .settings.notifications.map((entry) =>
      String(entry.pushUniqueID) === String(pushUniqueID) ? { ...entry, isSeen: true } : entry,
    );
  store.dispatch(setNotifications(notifications));
  setBadgeForNotifications(notifications);
}

/** Opens what a push speaks of. */
export async function onNotificationPressed(push: PushObject, _opened = false): Promise<void> {
  void NavigationService.navigate('Notifications');
  readPushNotification(push.pushUniqueID);
  void postNotification(push.pushUniqueID);
}
