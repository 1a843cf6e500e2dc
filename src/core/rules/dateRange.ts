import { writtenDate } from './writtenDate';

/** "05 Mar 09:00 - 05 Mar 17:00", in the language of the interface; only the dates that are set. */
export const dateRangeText = (...dates: (string | null | undefined)[]): string =>
  dates
    .map((date) => writtenDate(date, 'DD MMM HH:mm'))
    .filter(Boolean)
    .join(' - ');
