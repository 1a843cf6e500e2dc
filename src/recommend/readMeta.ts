import type { PageMeta } from '@/net/calls';
import { countOf } from '@/net/recordsOf';

/** What a reply tells of its list as a whole. */
export const readMeta = (list: unknown, meta: Partial<PageMeta> | null | undefined) => ({
  received: countOf(list),
  total: meta?.total,
  isLast: !(Number(meta?.currentPage) < Number(meta?.numberOfPages)),
});
