import type { Company } from '../company/companies';
import { sayFor } from '../company/courses/say';
import { now } from '../now';
import type { World } from '../world';

type DateText = string | null | undefined;

/** Date-times have no zone: they are read where the servers stand. */
export const isAhead = (world: World, date: DateText): date is string =>
  Boolean(date) && new Date(date!) > now(world);

/** "0001-01-01T00:00:00" stands for no date. */
export const isOver = (world: World, date: DateText): boolean =>
  Boolean(date) && !date!.startsWith('0001') && !isAhead(world, date);

export const readable = (company: Company, date: string): string =>
  new Date(date).toLocaleString(sayFor(company)('tr-TR', 'en-GB'), {
    day: 'numeric',
    month: 'long',
    hour: '2-digit',
    minute: '2-digit',
  });
