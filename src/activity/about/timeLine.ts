/*
 * Chooses the one line that tells how an activity's dates stand to the present and to the user's
 * progress. getProgressInfo decides the phase: before the start, before the end or after it. For
 * the first two, toStart and toEnd measure the distance in whole hours and pick a text with a
 * fitting unit. The result also carries an icon and a warning mark, and it is undefined when there
 * is nothing to tell.
 */
import dayjs from 'dayjs';
import type { ImageSourcePropType } from 'react-native';
import { activitySuccessStatus } from '@/core/enumerations';
import { language, replaceWith } from '@/core/language';
import {
  hasActivityEnded,
  hasActivityStarted,
  hasUserCompleted,
  hasUserStarted,
  noDate,
  timeAsHour,
} from '@/core/rules';
import { Colors } from '@/core/ui';
import type { ActivityRecord } from '@/net/records';

interface ProgressInfo {
  text: string;
  icon?: ImageSourcePropType;
  /** Where it isn't that of the page's texts. */
  iconColor?: string;
  /** Time is short, or over. */
  isWarning?: boolean;
}

/**
 * All of these are in hours, so a month is 720 (30 days) and a year 8640 (360 days).
 */
const { hour, day, twoDay, fiveDay, tenDay, month, year } = timeAsHour;
/**
 * Compared as text, so the date must be written exactly like this to mean "no end".
 */
const never = '2100-01-01T00:00:00';

const lock: ImageSourcePropType = require('@assets/images/lockIcon.png');
const calendar: ImageSourcePropType = require('@assets/images/calendarIcon.png');
const noEnd: ImageSourcePropType = require('@assets/images/calendarNoEndIcon.png');
const passed: ImageSourcePropType = require('@assets/images/calendarPassedIcon.png');
const bell: ImageSourcePropType = require('@assets/images/bellIcon.png');

/**
 * dayjs cuts the difference to whole units, so 23 h 59 min is 23 hours. The sign is dropped, so
 * callers must already know whether the date is ahead.
 */
const distance = (date: string, unit: 'hour' | 'minute') => Math.abs(dayjs().diff(date, unit));
const fill = (text: string | undefined, count: number) => replaceWith(text, Math.floor(count));

/**
 * Warns when fewer than five days are left.
 */
function toStart(date?: string): ProgressInfo {
  const soon = (text: string) => ({ text, icon: lock, isWarning: true });
  const later = (text: string) => ({ text, icon: lock });
  // A missing or unreadable date gets the text for the last hour, as there is nothing to count.
  if (!date || !dayjs(date).isValid()) return soon(language.lastHourToStart);
  const hours = distance(date, 'hour');
  // The limits must be tried from the largest down. 8639 hours miss the year, and 8639 / 720 =
  // 11.99 is then floored to 11 months.
  if (hours >= year) return later(fill(language.startToYear, hours / year));
  if (hours >= month) return later(fill(language.startToMonth, hours / month));
  if (hours >= fiveDay) return later(fill(language.startToDay, hours / day));
  if (hours >= day) return soon(fill(language.remainToDay, hours / day));
  if (hours >= hour) return soon(fill(language.startToHour, hours));
  return soon(fill(language.startToMinute, distance(date, 'minute')));
}

/**
 * Warns when fewer than ten days are left, twice as early as toStart.
 */
function toEnd(date?: string): ProgressInfo {
  const soon = (text: string) => ({ text, icon: bell, isWarning: true });
  const later = (text: string) => ({ text, icon: calendar });
  if (!date || date === never || date === noDate || !dayjs(date).isValid())
    return { text: language.limitlessActivity, icon: noEnd };
  const hours = distance(date, 'hour');
  if (hours >= year) return later(fill(language.endToYearDetail, hours / year));
  if (hours >= month) return later(fill(language.endToMonthDetail, hours / month));
  if (hours >= tenDay) return later(fill(language.endToDayDetail, hours / day));
  // Days are used down to two, so 48 hours read as 2 days but 47 stay 47 hours.
  if (hours >= twoDay) return soon(fill(language.endToRemainingDayDetail, hours / day));
  if (hours >= hour) return soon(fill(language.endToHourDetail, hours));
  return soon(language.lastHourToEnd);
}

/** How the activity's time and the user stand to each other; nothing when that is no news. */
export function getProgressInfo(activity: ActivityRecord): ProgressInfo | undefined {
  const { startDate, endDate, completionStatus, successStatus } = activity;
  const hasBegun = hasUserStarted(completionStatus);
  // Comes first, so a user whose status counts as begun is still told when the activity starts.
  if (!hasActivityStarted(startDate)) return toStart(startDate);
  if (!hasActivityEnded(endDate)) return hasBegun ? undefined : toEnd(endDate);

  const { failed, successfull, unknown } = activitySuccessStatus;
  // An unknown success counts as a result only when the user has completed the activity.
  const hasResult =
    successStatus === failed ||
    successStatus === successfull ||
    (successStatus === unknown && hasUserCompleted(completionStatus));
  if (hasResult) return undefined;
  // A user who had begun gets the text without an icon.
  const mark = hasBegun ? {} : { icon: passed, iconColor: Colors.unsuccessfulIconColor };
  return { text: language.hasEnded ?? '', isWarning: true, ...mark };
}
