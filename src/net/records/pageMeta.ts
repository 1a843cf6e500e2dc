import { number, record, type RecordOf } from '../schema';

/** Where a page of a search stands. */
export const pageMeta = record({ total: number, currentPage: number, numberOfPages: number });
export type PageMeta = RecordOf<typeof pageMeta>;
