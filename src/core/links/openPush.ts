import { Platform } from 'react-native';
import { getActivity } from '@/net/activities';
import { postNotification } from '@/net/notifications';
import type { ActivityRecord } from '@/net/records';
import { getRestBaseUrl } from '@/net/rest';
import { serviceConfig } from '../edition';
import { ask } from '../session/ask';
import { commentsOf, navigateToActivityDetail } from './openActivity';
import { targetOf, type Notified, type Handlers } from './notificationTargets';
import { openSocialgroup } from './openSocialgroup';
import { NavigationService } from '../navigation';
import { onceClear } from '../navigation/arrivals';
import { store } from '../store';
import { sessionOwner } from '../store/owner';
import { setNotifications } from '../store/settings';
import { setBadgeForNotifications } from '../session/notificationBadge';

/** What a push speaks of. */
export interface PushObject extends Notified {
  /** Names the push in the notification list and in the report of its tap. */
  pushUniqueID: string | number;
  objectID?: number | null;
  isSeen?: boolean;
}

/** Marks a notification as read here; the server learns it by the report of the tap. */
export function readPushNotification(pushUniqueID: PushObject['pushUniqueID']): void {
  try {
    const notifications = store
      .getState()
      .settings.notifications.map((entry) =>
        String(entry.pushUniqueID) === String(pushUniqueID) ? { ...entry, isSeen: true } : entry,
      );
    store.dispatch(setNotifications(notifications));
    setBadgeForNotifications(notifications);
  } catch {
    // The next list from the server says it too.
  }
}

function openActivity(activity: ActivityRecord, fromPush: boolean): void {
  const { id: activityId, title, isRegistered } = activity;
  if (!isRegistered) return void NavigationService.navigate('Home');
  const params = { activityId, headerShown: true, title, fromPush };
  void NavigationService.navigate('ActivityDetail', params);
}

function openComments(activity: ActivityRecord, fromPush: boolean): void {
  const { id, title, isRegistered = false } = activity;
  const comments = isRegistered ? commentsOf(activity) : null;
  navigateToActivityDetail(id, true, title, !isRegistered, fromPush, comments);
}

function handlersOf(fromPush: boolean): Handlers<PushObject> {
  const withActivity =
    (open: (activity: ActivityRecord, fromPush: boolean) => void) => async (id: number) => {
      const load = async () => (await getActivity(id, true)).data.activityList.activity;
      const activity = await ask(load, { isQuiet: true });
      // Much can have begun while the server was asked.
      if (activity) await onceClear(() => open(activity, fromPush));
    };
  return {
    activity: withActivity(openActivity),
    comments: withActivity(openComments),
    surveys: withActivity(() => void NavigationService.navigate('SurveyList')),
    survey: ({ surveyID }) => {
      if (!surveyID) return;
      const params = { surveyID, operationType: -1 };
      void NavigationService.navigate('SurveyDetail', params, surveyID, fromPush);
    },
    group: (id, { groupTitle: title, objectID: key }) =>
      openSocialgroup(id, { title, key, fromPush }),
  };
}

/** iOS tells of the same tap more than once. */
function reportTap(push: PushObject): void {
  if (Platform.OS !== 'ios') return void postNotification(push.pushUniqueID);
  if (push.isSeen) return;
  push.isSeen = true;
  setTimeout(() => void postNotification(push.pushUniqueID), 500);
}

/** Opens what a push speaks of. */
export async function onNotificationPressed(push: PushObject, opened = false): Promise<void> {
  // Nobody has signed in at a company yet.
  if (getRestBaseUrl() === serviceConfig.art_url) return;
  const owner = sessionOwner();
  const open = targetOf(push);
  if (open) await onceClear(() => open(push, handlersOf(opened)));
  // The push may have had to wait, and was the last user's.
  if (owner !== sessionOwner()) return;
  readPushNotification(push.pushUniqueID);
  reportTap(push);
}
