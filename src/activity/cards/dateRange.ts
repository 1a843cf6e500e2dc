import dayjs from 'dayjs';

const written = (date: string) => dayjs(date).format('DD MMM HH:mm');

/** "05 Mar 09:00 - 05 Mar 17:00", in the language of the interface. */
export const dateRangeText = (start: string, end: string): string =>
  `${written(start)} - ${written(end)}`;
