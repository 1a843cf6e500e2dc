/*
 * Looks an activity up on the server and opens its detail screen. `openActivity` runs the lookup
 * through `ask` and passes the result on to the navigation; without a result it goes nowhere.
 */
import { checkRegisteredToActivity, getActivity } from '@/net/activities';
import type { ActivityRecord } from '@/net/records';
import { language } from '../language';
import { NavigationService } from '../navigation';
import { ask } from '../session/ask';

interface CommentsParams {
  item: ActivityRecord;
  title: string;
}

/**
 * The title is read at the time of the call, so it is in the language then in use.
 */
export const commentsOf = (item: ActivityRecord): CommentsParams => ({
  item,
  title: language.askQuestionAndShare,
});

export function navigateToActivityDetail(
  activityId: number,
  headerShown: boolean,
  title: string | undefined,
  fromSuggested: boolean,
  fromPush: boolean,
  commentsParams: CommentsParams | null = null,
): void {
  // Without comments parameters the key is left out altogether, not passed as null.
  void NavigationService.navigate('ActivityDetail', {
    activityId,
    headerShown,
    title,
    fromSuggested,
    fromPush,
    ...(commentsParams && { navigateToCommentsParams: commentsParams }),
  });
}

/** The activity as its participant sees it, else as somebody who may register; none when it is gone. */
export async function getActivityInfoForNavigation(id: number) {
  const own = (await checkRegisteredToActivity(id)).data.activityList.activity;
  // The second request is made only when the first finds no activity of the user's own;
  // `fromSuggested` records which of the two answered.
  const activity = own ?? (await getActivity(id, true)).data.activityList.activity;
  return (
    activity && {
      activity,
      activityId: activity.id,
      fromSuggested: !own,
      headerShown: true,
      title: activity.title,
    }
  );
}

export async function openActivity(id: number): Promise<void> {
  const info = await ask(() => getActivityInfoForNavigation(id));
  if (!info) return;
  const { activityId, headerShown, title, fromSuggested } = info;
  navigateToActivityDetail(activityId, headerShown, title, fromSuggested, false);
}
