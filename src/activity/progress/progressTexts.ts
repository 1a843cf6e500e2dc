/*
 * Turns an activity's statuses, percentage and end date into what the progress strip shows: a
 * message key, an icon, colours and two flags. The cases are tried in a fixed order and the first
 * match wins: failed, completed with an unknown result, successful, expired. What is left gets an
 * encouragement that depends on the percentage. The message is a key, which the component looks up
 * in the current language.
 */
import { activityCompletionStatus, activitySuccessStatus } from '@/core/enumerations';
import type { LanguageKey } from '@/core/language';
import { hasActivityEnded, hasUserStarted } from '@/core/rules';
import { Colors } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';

export interface Progress {
  message?: LanguageKey;
  color: string;
  icon?: 'cross' | 'thumbUp' | 'thumbDown';
  bar: readonly [string, string];
  isActivityExpired: boolean;
  isFailed: boolean;
}

const bars = {
  normal: [Colors.progressStartColor, Colors.progressEndColor],
  failure: [Colors.progressFailStartColor, Colors.progressFailEndColor],
  success: [Colors.progressSuccessStartColor, Colors.progressSuccessEndColor],
} as const;

/**
 * Undefined means that no message is shown. The bounds are whole numbers, so 60 gives 'halfWay'
 * and 61 'doingWell', while 60.5 matches no range, and neither does 100.
 */
function encouragement(percentage: number, isStarted: boolean): LanguageKey | undefined {
  if (percentage === 0 && !isStarted) return 'letsStart';
  if (percentage <= 49) return isStarted ? 'doingWell' : undefined;
  if (percentage >= 50 && percentage <= 60) return 'halfWay';
  if (percentage >= 61 && percentage <= 90) return 'doingWell';
  if (percentage >= 91 && percentage <= 99) return 'hadVeryLittle';
  return undefined;
}

/** How the user's progress is put into words and colours. */
export function progressOf(
  activity: Pick<
    ActivityRecord,
    'successStatus' | 'completionStatus' | 'completionPercentage' | 'endDate'
  >,
): Progress {
  const { successStatus, completionStatus, completionPercentage, endDate } = activity;
  const isFailed = successStatus === activitySuccessStatus.failed;
  const isSuccessful = successStatus === activitySuccessStatus.successfull;
  const hasCompleted =
    successStatus === activitySuccessStatus.unknown &&
    completionStatus === activityCompletionStatus.completed;
  // Handed out in each case, also when another message wins: a success whose end date has passed
  // is green and still flagged as expired.
  const isActivityExpired = hasActivityEnded(endDate);

  const common = { isActivityExpired, isFailed };
  const red = { ...common, color: Colors.primaryRed };
  const green = {
    ...common,
    color: Colors.primaryGreen,
    icon: 'thumbUp',
    bar: bars.success,
  } as const;
  if (isFailed) return { ...red, message: 'failedShort', icon: 'thumbDown', bar: bars.failure };
  if (hasCompleted) return { ...green, message: 'haveCompleted' };
  if (isSuccessful) return { ...green, message: 'succeeded' };
  // Has to come after the results, or a passed end date would hide them. The text turns red, but
  // the bar keeps its normal colours.
  if (isActivityExpired)
    return { ...red, message: 'activityExpired', icon: 'cross', bar: bars.normal };
  return {
    ...common,
    message: encouragement(completionPercentage ?? 0, hasUserStarted(completionStatus)),
    color: Colors.primaryBlue,
    bar: bars.normal,
  };
}
