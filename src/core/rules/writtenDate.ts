import dayjs from 'dayjs';
import { noDate } from './activityState';

/** Empty where there is no date, or none that can be read. */
export function writtenDate(date: string | null | undefined, format: string): string {
  const read = date && date !== noDate ? dayjs(date) : undefined;
  return read?.isValid() ? read.format(format) : '';
}
