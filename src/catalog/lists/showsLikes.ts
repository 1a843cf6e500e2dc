import { activityCompletionStatus, suggestionListType } from '@/core/enumerations';
import { areActivityLikesOpen } from '@/core/rules/switches';
import type { ObjectListItem } from '@/net/records';

const { completed, continues } = activityCompletionStatus;

/** Whether a list tells how many like an item: of an activity that the user is busy with it doesn't. */
export function showsLikes(item: Partial<ObjectListItem>): boolean {
  const { numberOfLikes, objectType, completionStatus, isRegistered, score } = item;
  if (!numberOfLikes || numberOfLikes < 0) return false;
  if (objectType !== suggestionListType.activity) return true;
  if (completionStatus === completed || !areActivityLikesOpen()) return false;
  return (
    !isRegistered || (score !== 0 && completionStatus !== continues && item.activityStatus === 1)
  );
}
