import { language } from '@/core/language';
import { commentsOf, navigateToActivityDetail } from '@/core/links/openActivity';
import { openSocialgroup } from '@/core/links/openSocialgroup';
import { openUnitOfCourse } from '@/core/links/openUnit';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { ask } from '@/core/session/ask';
import { store } from '@/core/store';
import { getActivity } from '@/net/activities';
import type { ActivityRecord, NotificationRecord } from '@/net/records';

/** Answers false when the server could not say what to open: then the tap has come to nothing. */
type Route = (item: NotificationRecord, reload: () => void) => unknown;

/** The answer isn't waited for. */
const openGroup: Route = ({ socialGroupID, groupID, groupTitle, groupName }) => {
  const id = socialGroupID || groupID;
  if (id) void openSocialgroup(id, { title: groupTitle || groupName, fromPush: false });
};

const openUnit: Route = ({ courseID }) =>
  courseID ? openUnitOfCourse(courseID, { goToComments: true }, true) : undefined;

/** A copy of its own: leaving the survey leads back to the list, not to one that was open before. */
const openSurvey: Route = ({ surveyID }) => {
  const params = { surveyID, operationType: -1 };
  void NavigationService.navigate(
    'SurveyDetail',
    { ...params, fromNotificationsScreen: true },
    surveyID || null,
    true,
  );
};

const tellNotRegistered = (func: () => void) =>
  store.dispatch(
    show(modals.lockedInfo, {
      header: language.warning,
      text: language.userNotRegisteredToCourse,
      func,
    }),
  );

const withActivity =
  (open: (activity: ActivityRecord | undefined, reload: () => void) => unknown): Route =>
  async (item, reload) => {
    const { activityID } = item;
    if (!activityID) return openSurvey(item, reload);
    const load = async () => (await getActivity(activityID, true)).data.activityList;
    const found = await ask(load, { isQuiet: true });
    if (!found) return false;
    open(found.activity, reload);
    return true;
  };

const toActivity = withActivity((activity, reload) => {
  if (!activity) return tellNotRegistered(reload);
  const { id: activityId, title } = activity;
  return NavigationService.navigate('ActivityDetail', { activityId, headerShown: true, title });
});

const toComments = withActivity((activity, reload) => {
  if (!activity) return tellNotRegistered(reload);
  const { id, title } = activity;
  return navigateToActivityDetail(id, true, title, false, true, commentsOf(activity));
});

/** By push type; the others only want to be read. Pushes from outside the app have other ways. */
const routes: Partial<Record<number, Route>> = {
  0: toActivity,
  1: toActivity,
  3: toActivity,
  4: toActivity,
  6: toActivity,
  7: openGroup,
  8: openGroup,
  9: () => void NavigationService.navigate('Home', { screen: 'Shared' }),
  10: toActivity,
  11: openSurvey,
  12: toActivity,
  13: withActivity(() => NavigationService.navigate('SurveyList')),
  15: toActivity,
  16: openGroup,
  17: toComments,
  18: openUnit,
};

/** Opens what a notification speaks of; `reload` brings the list up to date. */
export const openNotification = async (
  item: NotificationRecord,
  reload: () => void,
): Promise<boolean> => (await routes[item.pushType ?? -1]?.(item, reload)) !== false;
