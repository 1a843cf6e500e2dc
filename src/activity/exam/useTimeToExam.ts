import { useEffect, useReducer, useState } from 'react';
import { differenceBetweenNowDetailed, type TimeLeft } from '@/core/rules';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import { useActivityScreen } from '../screen/context';
import { nearStart } from './examState';

/** The servers' clock may be a little behind. */
const reloadTime = 2000;

const isOver = ({ hours, mins = 0, secs = 0 }: TimeLeft) => hours <= 0 && mins <= 0 && secs <= 0;

/** The time until the exam begins, when that is soon. Then the activity is loaded again, once. */
export function useTimeToExam(unit: UnitRecord, activity: ActivityRecord) {
  const screen = useActivityScreen();
  const key = [unit.id, unit.unitStartDate, activity.startDate].join();
  const [counted, setCounted] = useState(() => ({ key, start: nearStart(unit, activity) }));
  if (counted.key !== key) setCounted({ key, start: nearStart(unit, activity) });
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);

  const { start } = counted;
  const { activity: activityId } = unit;
  useEffect(() => {
    if (!start) return undefined;
    const timer = setInterval(() => {
      if (!isOver(differenceBetweenNowDetailed(start))) return tick();
      clearInterval(timer);
      setCounted((last) => ({ ...last, start: undefined }));
      setTimeout(() => {
        if (screen.isHere()) screen.getActivityDetail(activityId).catch(() => undefined);
      }, reloadTime);
    }, 1000);
    return () => clearInterval(timer);
  }, [start, activityId, screen]);

  return start ? differenceBetweenNowDetailed(start) : undefined;
}
