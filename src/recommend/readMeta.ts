import type { PageMeta } from '@/net/calls';

/** What a reply tells of its list as a whole. Entries that can't be shown count for the next page. */
export const readMeta = (take: number, meta: Partial<PageMeta> | null | undefined) => ({
  received: take,
  total: meta?.total,
  isLast: !(Number(meta?.currentPage) < Number(meta?.numberOfPages)),
});
