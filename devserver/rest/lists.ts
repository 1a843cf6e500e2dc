import type { Call } from './routes';

/** The part of a list that `skip` and `take` ask for. */
export function pageOf<T>({ request: { query } }: Call, all: T[], usual = 10): T[] {
  const skip = Number(query.get('skip'));
  return all.slice(skip, skip + Number(query.get('take') ?? usual));
}

/** Where that part stands. */
export function metaOf({ request: { query } }: Call, total: number, usual = 10) {
  const take = Number(query.get('take') ?? usual);
  return {
    total,
    currentPage: Math.floor(Number(query.get('skip')) / take) + 1,
    numberOfPages: Math.ceil(total / take),
  };
}

/** Whether a title has the word that is looked for. */
export const matches = ({ request }: Call, title: string): boolean =>
  title
    .toLocaleLowerCase('tr')
    .includes((request.query.get('keyword') ?? '').toLocaleLowerCase('tr'));
