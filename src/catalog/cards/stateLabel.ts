import dayjs from 'dayjs';
import { activityCompletionStatus, activitySuccessStatus } from '@/core/enumerations';
import { language } from '@/core/language';
import {
  differenceBetweenNow,
  getOutcomeTags,
  hasActivityEnded,
  hasActivityStarted,
  type CardTag,
  type CountdownText,
} from '@/core/rules';
import type { ActivityRecord } from '@/net/records';

/** How the activity stands for the user: an outcome, or else the time that is left. */
export type StateLabel = { tag: CardTag } | { time: CountdownText };

function timeLeft({ startDate, endDate }: ActivityRecord): StateLabel | undefined {
  const isStart = !hasActivityStarted(startDate);
  const time = differenceBetweenNow(isStart ? startDate : endDate, dayjs(), isStart);
  return time.icon ? { time } : undefined;
}

/** `isOngoing`: the activity stands in a list of what the user is busy with. */
export function stateLabel(activity: ActivityRecord, isOngoing = false): StateLabel | undefined {
  const { sendSuccess, successStatus, completionStatus, endDate } = activity;
  const { success, failure, completed } = getOutcomeTags();
  const { successfull, failed, unknown } = activitySuccessStatus;

  if (successStatus === failed) return { tag: failure };
  if (sendSuccess && successStatus === successfull) return { tag: success };
  const isDone =
    completionStatus === activityCompletionStatus.completed ||
    (sendSuccess && successStatus === unknown && !isOngoing);
  if (isDone) return { tag: completed };
  if (hasActivityEnded(endDate)) return { tag: { ...failure, text: language.hasEndedShort } };
  return sendSuccess ? undefined : timeLeft(activity);
}
