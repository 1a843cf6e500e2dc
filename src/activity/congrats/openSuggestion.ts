/*
 * Opens a suggested activity from the congratulations: the click is logged, the card is closed and
 * then the detail screen is opened. `openOngoing` holds the whole record and hands it over, while
 * `openSuggested` has a list item, so it passes the id and also reports the click to the
 * suggestions service.
 */
import {
  initialLogObject,
  LogPagesEnumaration,
  whereASimilarEducationalSuggestionsIsMade,
} from '@/core/enumerations';
import { hide, hideCongrats } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { store } from '@/core/store';
import type { ActivityRecord } from '@/net/records';
import { followToSuggestionClick, type SuggestedItem } from '@/net/suggestions';
import { sendClickUserLog } from '@/net/usageLogs';

/** The card stands in the overlay or in a dialog. */
export function closeCongrats(): void {
  store.dispatch(hide());
  store.dispatch(hideCongrats());
}

/**
 * An `objectID` of 0 falls back to `id` just as a missing one does: 0 with an `id` of 7 logs 7.
 */
function log({ objectID, id }: { objectID?: number; id: number }, ItemOrder: number): void {
  const Page = LogPagesEnumaration.Etkinlik_Detay_Sayfasi;
  sendClickUserLog({ ...initialLogObject, ItemOrder, Page, ObjectID: objectID || id });
}

export function openOngoing(activity: ActivityRecord): void {
  log(activity, 0);
  closeCongrats();
  const { id, title } = activity;
  void NavigationService.navigate('ActivityDetail', { activity, headerShown: true, title }, id);
}

async function reportClick({ recommendationCode }: SuggestedItem): Promise<void> {
  const recPage = await whereASimilarEducationalSuggestionsIsMade(2);
  const recommendID = recommendationCode ?? null;
  await followToSuggestionClick({ platform: 'MOBILE_APP', recPage, recommendID });
}

export function openSuggested(item: SuggestedItem, index: number): void {
  const { referenceID: activityId, title, isRegistered } = item;
  log(item, index);
  // Not awaited, and a failure is dropped, so the report can't hold up the navigation.
  reportClick(item).catch(() => undefined);
  closeCongrats();
  const params = { activityId, fromSuggested: !isRegistered, headerShown: true, title };
  void NavigationService.navigate('ActivityDetail', params, activityId);
}
