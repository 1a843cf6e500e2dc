import { activityCompletionStatus, activitySuccessStatus } from '@/core/enumerations';
import { store } from '@/core/store';
import { addToCongrats } from '@/core/store/activity';
import type { ActivityRecord } from '@/net/records';

export const isCompleted = ({ completionStatus, successStatus }: ActivityRecord): boolean =>
  completionStatus === activityCompletionStatus.completed &&
  successStatus !== activitySuccessStatus.failed;

/** Who goes on to another screen of a completed activity isn't congratulated when they return. */
export function markAsCongratulated(activity: ActivityRecord): void {
  if (isCompleted(activity) && !store.getState().activity.congrats[activity.id])
    store.dispatch(addToCongrats(activity.id));
}
