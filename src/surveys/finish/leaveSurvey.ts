/*
 * Leads away from a survey and starts what had to wait for it. Where both functions run,
 * leaveSurvey comes first, so a congratulation is shown after the way back has been taken.
 */
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { getAwards } from '@/core/session/awards';
import { sessionOwner } from '@/core/store/owner';
import { isMlSuggestionsOpen, isSuggestionsOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { openSurveyList } from '../openSurveyList';
import type { SurveyOrigin } from '../records';

/** Back to where the survey was opened; after a closing article every push leads to the start. */
export function leaveSurvey(origin: SurveyOrigin, afterArticle = false): void {
  const { fromPush, fromNotificationsScreen, fromSurveyList } = origin;
  // A push outranks the list: with fromPush and fromNotificationsScreen set and no article, the
  // way is two screens back even if fromSurveyList is set too.
  if (fromPush && (afterArticle || !fromNotificationsScreen)) {
    if (!NavigationService.returnToHeld())
      NavigationService.reset({ index: 0, routes: [{ name: 'App' }] });
  } else if (fromSurveyList && !fromPush) openSurveyList();
  else NavigationService.doubleGoBack();
}

const announcementDelay = 2500;

/** What waited for the survey to be answered. */
export function goOnAfterSurvey({ completedActivityData, fireAnnouncement }: SurveyOrigin): void {
  if (completedActivityData && isMlSuggestionsOpen() && isSuggestionsOpen())
    store.dispatch(show(modals.activityCongrats, completedActivityData));
  void getAwards();
  if (!fireAnnouncement) return;
  // Taken now and compared when the delay is over, so the announcement is dropped if the session
  // has changed hands meanwhile.
  const owner = sessionOwner();
  const announce = async () => {
    if (owner === sessionOwner()) await fireAnnouncement();
  };
  setTimeout(() => void announce().catch(() => undefined), announcementDelay);
}
