/*
 * Joins the parts of a duration with spaced colons and drops the hours when there are none.
 */
import { momentFromSeconds } from '@/core/text';

/** "12 : 05"; from an hour on "01 : 15 : 00". */
export function timeText(seconds: number): string {
  const [hours, ...rest] = momentFromSeconds(seconds);
  const parts = hours > 0 ? [hours, ...rest] : rest;
  return parts.map((part) => String(part).padStart(2, '0')).join(' : ');
}
