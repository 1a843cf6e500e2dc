import { Platform } from 'react-native';
import { getActivity } from '@/net/activities';
import { postNotification } from '@/net/notifications';
import type { PushObject } from '@/net/push';
import type { ActivityRecord } from '@/net/records';
import { getRestBaseUrl } from '@/net/rest';
import { serviceConfig } from '../edition';
import { ask } from '../session/ask';
import { commentsOf, navigateToActivityDetail } from './openActivity';
import { openSocialgroup } from './openSocialgroup';
import { openUnitOfCourse } from './openUnit';
import { NavigationService } from '../navigation';
import { onceClear } from '../navigation/arrivals';
import { store } from '../store';
import { setNotifications } from '../store/settings';
import { setBadgeForNotifications } from '../session/notificationBadge';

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

type Route = (push: PushObject, opened: boolean) => unknown;

/** The list shows the groups' news; the answer isn't waited for. */
const openGroup: Route = (push, fromPush) => {
  const id = push.socialGroupID || push.groupID;
  if (id) void openSocialgroup(id, { title: push.groupTitle, key: push.objectID, fromPush });
};

const openSurvey: Route = ({ surveyID }, opened) => {
  if (!surveyID) return;
  const params = { surveyID, operationType: -1 };
  void NavigationService.navigate('SurveyDetail', params, surveyID, opened);
};

const openSurveys = () => void NavigationService.navigate('SurveyList');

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

/** Pushes about an activity; those that name none are about a survey. */
const withActivity =
  (open: (activity: ActivityRecord, opened: boolean) => void): Route =>
  async (push, opened) => {
    const { activityID } = push;
    if (!activityID) return openSurvey(push, opened);
    const load = async () => (await getActivity(activityID, true)).data.activityList.activity;
    const activity = await ask(load, { isQuiet: true });
    // Much can have begun while the server was asked.
    if (activity) await onceClear(() => open(activity, opened));
  };

const toActivity = withActivity(openActivity);

/** What each type of push opens; the others only want to be read. */
const routes: Partial<Record<number, Route>> = {
  0: toActivity,
  1: toActivity,
  3: toActivity,
  4: toActivity,
  6: toActivity,
  // A comment on a group's wall, a new post, a mention in a group.
  7: openGroup,
  8: openGroup,
  16: openGroup,
  // A reminder of the groups.
  9: () => void NavigationService.navigate('Home', { screen: 'Shared' }),
  10: toActivity,
  11: openSurvey,
  12: toActivity,
  13: withActivity(openSurveys),
  15: toActivity,
  17: withActivity(openComments),
  // A mention in the comments of a content.
  18: ({ courseID }) =>
    courseID ? openUnitOfCourse(courseID, { goToComments: true }, true) : undefined,
};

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
  const open = routes[Number(push.pushType)];
  if (open) await onceClear(() => open(push, opened));
  readPushNotification(push.pushUniqueID);
  reportTap(push);
}
