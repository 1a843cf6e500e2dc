import { activityCompletionStatus, activitySuccessStatus } from '@/core/enumerations';
import { store } from '@/core/store';
import { addToCongrats } from '@/core/store/activity';
import type { ActivityRecord, UnitRecord } from '@/net/records';

type Reached = Pick<ActivityRecord | UnitRecord, 'completionStatus' | 'successStatus'>;

/** The codes of units are the same. */
export const isCompleted = ({ completionStatus, successStatus }: Reached): boolean =>
  completionStatus === activityCompletionStatus.completed &&
  successStatus !== activitySuccessStatus.failed;

/** Activities stand under their bare id; the two kinds of ids overlap. */
const unitKey = ({ unitID }: UnitRecord) => `unit-${unitID}`;

/** Answers whether this completion is news, and remembers it. */
function isNews(reached: Reached, key: number | string): boolean {
  if (!isCompleted(reached) || store.getState().activity.congrats[key]) return false;
  store.dispatch(addToCongrats(key));
  return true;
}

export const markAsCongratulated = (activity: ActivityRecord): boolean =>
  isNews(activity, activity.id);
export const markUnitAsCongratulated = (unit: UnitRecord): boolean => isNews(unit, unitKey(unit));
