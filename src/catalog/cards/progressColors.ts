import { hasActivityEnded, isUserFailed, isUserSuccessfull } from '@/core/rules';
import { Colors } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';

/** Red once the activity is failed, or over without success. */
export const progressColors = ({ successStatus, endDate }: ActivityRecord) =>
  isUserFailed(successStatus) || (hasActivityEnded(endDate) && !isUserSuccessfull(successStatus))
    ? ([Colors.failureProgressStartColor, Colors.failureProgressEndColor] as const)
    : ([Colors.successProgressStartColor, Colors.successProgressEndColor] as const);
