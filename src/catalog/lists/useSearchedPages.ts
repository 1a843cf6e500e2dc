import { useSearch } from '@/core/ui/useSearch';
import { usePages, type Batch } from '@/core/ui/usePages';

interface Options<T> {
  take?: number;
  keyOf?: (item: T) => unknown;
  endsWithShortPage?: boolean;
  list?: string | number;
}

/** A list whose first page is asked for with what stands in its search field. */
export function useSearchedPages<T>(
  fetch: (skip: number, take: number, keyword: string) => Promise<Batch<T>>,
  options?: Options<T>,
) {
  const search = useSearch({ search: () => pages.refresh() });
  const pages = usePages(fetch, { ...options, question: search.keyword });
  return { search, pages };
}
