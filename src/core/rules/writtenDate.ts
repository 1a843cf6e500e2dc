import dayjs from 'dayjs';
import { withDashes } from '../text/direction';
import { noDate } from './activityState';

/** Empty where there is no date, or none that can be read. */
export function writtenDate(date: string | null | undefined, format: string): string {
  const read = date && date !== noDate ? dayjs(date) : undefined;
  return read?.isValid() ? read.format(format) : '';
}

/** "05 March 2026  09:00" */
export const dateTimeText = (date: string | null | undefined): string =>
  writtenDate(date, 'DD MMMM YYYY  HH:mm');

/** "05 Mar 09:00 - 05 Mar 17:00", in the language of the interface; only the dates that are set. */
export const dateRangeText = (...dates: (string | null | undefined)[]): string =>
  withDashes(dates.map((date) => writtenDate(date, 'DD MMM HH:mm')));
