import { NavigationService } from '@/core/navigation';
import { isActivityBetween } from '@/core/rules';
import { store } from '@/core/store';

/** What is announced for an activity right now and the user has not approved yet, opens on top. */
export function openAnnouncements(activityId: number): void {
  const waiting = store
    .getState()
    .activityAnnouncement.announcements.filter(
      ({ activityID, approved, startDate, endDate }) =>
        String(activityID) === String(activityId) &&
        !approved &&
        isActivityBetween(startDate, endDate),
    );
  if (waiting.length === 0) return;
  const params = { itemFromActivity: waiting, willBeBackIcon: false, index: 0 };
  void NavigationService.navigate('Announcement', params);
}
