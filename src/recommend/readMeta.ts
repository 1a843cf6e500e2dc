import type { PageMeta } from '@/net/records/pageMeta';

/** What a reply tells of its list as a whole. Entries that can't be shown count for the next page. */
export const readMeta = (
  take: number,
  { total, currentPage = Infinity, numberOfPages = 0 }: PageMeta = {},
) => ({
  received: take,
  total,
  isLast: currentPage >= numberOfPages,
});
