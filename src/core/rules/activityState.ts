import dayjs from 'dayjs';
import { activityCompletionStatus, activitySuccessStatus } from '../enumerations';

/** A local date-time as the servers write it. */
type DateText = string | null | undefined;

/** Servers write it where no date is set. */
export const noDate = '0001-01-01T00:00:00';
/** The end of what never ends. */
export const noEnd = '2100-01-01T00:00:00';

export const hasActivityStarted = (start: DateText): boolean =>
  Boolean(start) && dayjs(start).isBefore(dayjs());

export const hasActivityEnded = (end: DateText): boolean =>
  Boolean(end) && end !== noDate && dayjs(end).isBefore(dayjs());

export const isActivityBetween = (start: DateText, end: DateText): boolean =>
  Boolean(start && end) && dayjs(start).isBefore(dayjs()) && dayjs(end).isAfter(dayjs());

export const hasUserStarted = (completionStatus?: number | null): boolean =>
  completionStatus === activityCompletionStatus.completed ||
  completionStatus === activityCompletionStatus.continues;
export const hasUserCompleted = (completionStatus?: number | null): boolean =>
  completionStatus === activityCompletionStatus.completed;

export const isUserSuccessfull = (successStatus?: number | null): boolean =>
  successStatus === activitySuccessStatus.successfull;
export const isUserFailed = (successStatus?: number | null): boolean =>
  successStatus === activitySuccessStatus.failed;
