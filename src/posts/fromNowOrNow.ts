import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { language } from '@/core/language';

dayjs.extend(relativeTime);

/** A device's clock may be behind the server's: what has just been written can lie ahead. */
const justNow = 30_000;

export function fromNowOrNow(date?: string | null): string {
  const read = dayjs(date ?? '');
  if (!read.isValid()) return '';
  return Math.abs(read.diff()) < justNow ? language.now : read.fromNow();
}
