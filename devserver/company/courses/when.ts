import dayjs, { type Dayjs } from 'dayjs';

/** Date-times have no zone: they are read where the servers stand. */
export const written = (time: Dayjs) => time.format('YYYY-MM-DDTHH:mm:ss');

export const inMinutes = (minutes: number) => written(dayjs().add(minutes, 'minute'));
export const inDays = (days: number, hour = 9) =>
  written(dayjs().startOf('day').add(days, 'day').hour(hour));
export const never = '2100-01-01T00:00:00';
