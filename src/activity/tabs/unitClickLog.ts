/*
 * Logs a click on a unit with its place and the object behind it. Places are sent from 0, so unit
 * number 1 goes out as 0.
 */
import { LogPagesEnumaration, unitType } from '@/core/enumerations';
import type { UnitRecord } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';

/**
 * Whatever is neither task nor exam counts as a course.
 */
function objectOf({ unitType: type, task, exam, course }: UnitRecord) {
  if (type === unitType.task) return task;
  return type === unitType.exam ? exam : course;
}

/** `count` is the unit's number in the whole activity. */
export const sendClickLog = (unit: UnitRecord, count: number): void =>
  sendClickUserLog({
    ItemOrder: count - 1,
    Page: LogPagesEnumaration.Etkinlik_Detay_Sayfasi,
    ObjectID: objectOf(unit)?.objectID,
  });
