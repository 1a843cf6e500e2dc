import dayjs from 'dayjs';
import { unitCompletetionTypes, unitSuccessStatusTypes } from '@/core/enumerations';
import {
  differenceBetweenNow,
  hasActivityStarted,
  isActivityBetween,
  noDate,
  timeAsHour,
} from '@/core/rules';
import type { ActivityRecord, UnitRecord } from '@/net/records';

type Dates = Pick<ActivityRecord, 'startDate' | 'endDate'>;

interface ExamState {
  /** What the user can do with the exam now. */
  way?: 'start' | 'continue' | 'retake';
  hasResult: boolean;
}

const isAhead = (date?: string): date is string => Boolean(date) && dayjs(date).isAfter(dayjs());

/** An exam's own dates count in place of its activity's. */
function isOpen({ unitStartDate, unitEndDate }: UnitRecord, { startDate, endDate }: Dates) {
  if (unitStartDate && unitEndDate) return isActivityBetween(unitStartDate, unitEndDate);
  const hasEnd = endDate && endDate !== noDate;
  return hasEnd ? isActivityBetween(startDate, endDate) : hasActivityStarted(startDate);
}

/** A lock changes nothing here: whoever tries to start learns about it. */
export function examState(unit: UnitRecord, activity: Dates): ExamState {
  const { completionStatus, successStatus } = unit;
  const { notStarted, continue: begun, completed } = unitCompletetionTypes;
  const { successfull, failed } = unitSuccessStatusTypes;
  const isJudged =
    completionStatus === completed && (successStatus === successfull || successStatus === failed);
  const hasResult = isJudged && Boolean(unit.canSeeExamResult);

  if (completionStatus === notStarted || isAhead(unit.unitStartDate || activity.startDate))
    return { way: 'start', hasResult };
  if (completionStatus === begun && unit.examDiscontinue === false && isOpen(unit, activity))
    return { way: 'continue', hasResult };
  return { way: isJudged && unit.canRetakeExam ? 'retake' : undefined, hasResult };
}

/** The start to count down to; none when it is past or further away than a day. */
export function nearStart({ unitStartDate }: UnitRecord, { startDate }: Dates) {
  const start = [unitStartDate, startDate].find(isAhead);
  return start && differenceBetweenNow(start).differenceAsHour < timeAsHour.day ? start : undefined;
}
