import { language } from '@/core/language';
import { targetOf, type Handlers } from '@/core/links/notificationTargets';
import { commentsOf, navigateToActivityDetail } from '@/core/links/openActivity';
import { openSocialgroup } from '@/core/links/openSocialgroup';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { ask } from '@/core/session/ask';
import { latestOnly } from '@/core/session/latest';
import { store } from '@/core/store';
import { getActivity } from '@/net/activities';
import type { ActivityRecord, NotificationRecord } from '@/net/records';

/** A copy of its own: leaving the survey leads back to the list, not to one that was open before. */
function openSurvey({ surveyID }: NotificationRecord): void {
  const params = { surveyID, operationType: -1, fromNotificationsScreen: true };
  void NavigationService.navigate('SurveyDetail', params, surveyID || null, true);
}

function openActivity({ id: activityId, title }: ActivityRecord): void {
  void NavigationService.navigate('ActivityDetail', { activityId, headerShown: true, title });
}

const openComments = (activity: ActivityRecord): void =>
  navigateToActivityDetail(activity.id, true, activity.title, false, true, commentsOf(activity));

function handlersOf(isWanted: () => boolean, reload: () => void): Handlers<NotificationRecord> {
  /** Answers false when the server could not say what to open: then the tap has come to nothing. */
  const withActivity =
    (open: (activity: ActivityRecord | undefined) => void) => async (id: number) => {
      const load = async () => (await getActivity(id, true)).data.activityList;
      const found = await ask(load, { isQuiet: true, isWanted });
      if (found) open(found.activity);
      return found !== undefined || !isWanted();
    };
  const tellNotRegistered = () =>
    store.dispatch(
      show(modals.lockedInfo, {
        header: language.warning,
        text: language.userNotRegisteredToCourse,
        func: reload,
      }),
    );
  const ifRegistered = (open: (activity: ActivityRecord) => void) =>
    withActivity((activity) => void (activity ? open(activity) : tellNotRegistered()));
  return {
    activity: ifRegistered(openActivity),
    comments: ifRegistered(openComments),
    surveys: withActivity(() => void NavigationService.navigate('SurveyList')),
    survey: openSurvey,
    group: (id, { groupTitle, groupName }) =>
      openSocialgroup(id, { title: groupTitle || groupName, fromPush: false, isWanted }),
    isWanted,
  };
}

const beginTap = latestOnly();

/**
 * Opens what a notification speaks of, unless the user has left the list or tapped another before the
 * server has answered; `reload` brings the list up to date.
 */
export async function openNotification(
  item: NotificationRecord,
  isInFront: () => boolean,
  reload: () => void,
): Promise<boolean> {
  const open = targetOf(item);
  if (!open) return true;
  const isLatest = beginTap();
  const isWanted = () => isLatest() && isInFront();
  return (await open(item, handlersOf(isWanted, reload))) !== false;
}
