import { NavigationService } from '@/core/navigation';
import { untilUnoccupied } from '@/core/navigation/arrivals';
import { isWatching } from '@/core/navigation/watching';
import { isActivityBetween } from '@/core/rules';
import { store } from '@/core/store';
import { catchUpOn } from '@/net/loadedOnce';

const waitingFor = (activityId: number) =>
  store
    .getState()
    .activityAnnouncement.announcements.filter(
      ({ activityID, approved, startDate, endDate }) =>
        String(activityID) === String(activityId) &&
        !approved &&
        isActivityBetween(startDate, endDate),
    );

/** What is announced for an activity right now and the user has not approved yet, opens on top. */
export async function openAnnouncements(activityId: number, isOpen: () => boolean): Promise<void> {
  const isKnown = waitingFor(activityId).length > 0;
  // The list may not have come yet; by the time it has, the user may be in an exam.
  if (!isKnown) await catchUpOn('activityAnnouncements');
  if (!isKnown || isWatching()) await untilUnoccupied();
  const waiting = waitingFor(activityId);
  if (waiting.length === 0 || !isOpen()) return;
  const params = { itemFromActivity: waiting, willBeBackIcon: false, index: 0 };
  void NavigationService.navigate('Announcement', params);
}
