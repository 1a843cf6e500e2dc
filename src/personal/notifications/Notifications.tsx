/*
 * Shows the stored notifications under three tabs and loads them anew whenever the screen gains
 * focus. A tap goes through press, which opens the target, marks the row as read in the store and
 * tells the server. The list is drawn from the store, so the mark shows at once, before the
 * target's request is answered.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useLanguage } from '@/core/language';
import { isUnseen, loadNotifications } from '@/core/session/notificationBadge';
import { readPushNotification } from '@/core/links/openPush';
import { useAppSelector } from '@/core/store';
import { actuatedNormalize } from '@/core/ui';
import { useHeader } from '@/core/ui/headers';
import { postNotification } from '@/net/notifications';
import { gaSendView } from '@/net/usageLogs';
import type { NotificationRecord } from '@/net/records';
import { NewsTabs } from '../NewsTabs';
import { useStoredList } from '../useStoredList';
import { NotificationComponent } from './NotificationComponent';
import { openNotification } from './openNotification';

async function press(
  item: NotificationRecord,
  isInFront: () => boolean,
  reload: () => void,
): Promise<void> {
  const { pushUniqueID } = item;
  // Not awaited here, so that a slow server does not delay the mark below.
  const opened = openNotification(item, isInFront, reload);
  // Without this id the notification still opens, but can be neither marked nor reported.
  if (pushUniqueID === undefined) return;
  readPushNotification(pushUniqueID);
  // The server is told once opening has not come to nothing. item is the record as it was tapped,
  // so the mark just made does not hide that it was unseen.
  if ((await opened) && isUnseen(item)) void postNotification(pushUniqueID);
}

export default function Notifications() {
  const language = useLanguage();
  const { isFocused } = useNavigation();
  const stored = useAppSelector(({ settings }) => settings.notifications);
  const { failure, ...list } = useStoredList(stored, loadNotifications);
  const { refresh } = list;
  useHeader({ title: language.notifications, titleSize: actuatedNormalize(26) });
  useEffect(() => gaSendView('Notifications'), []);
  // The callback must stay the same between draws, since useFocusEffect runs again when it
  // changes; void keeps the promise from being taken for a cleanup.
  useFocusEffect(useCallback(() => void refresh(), [refresh]));

  const { noNotification, noNewNotification } = language;
  return (
    <NewsTabs<NotificationRecord>
      // What is there stays without a word.
      list={{ ...list, failure: list.items?.length ? undefined : failure }}
      tabs={[
        { name: language.all1, has: () => true, emptyText: noNotification },
        { name: language.new, has: isUnseen, emptyText: noNewNotification },
        { name: language.read, has: (item) => !isUnseen(item), emptyText: noNotification },
      ]}
      icon={require('@assets/images/bellIcon.png')}
      idOf={({ pushID }) => pushID}
      renderItem={(item) => (
        <NotificationComponent
          item={item}
          onTouchNotification={(touched) => void press(touched, isFocused, () => void refresh())}
        />
      )}
    />
  );
}
