import { store, useAppSelector } from '@/core/store';
import { saveUserSearch, setSearchParams, setSearchResult } from '@/core/store/searchInfo';
import { usePaging } from '@/core/ui/usePages';
import { getSelectedFiltersStr } from '@/net/catalogSearch';
import type { SearchResultItem } from '@/net/records';
import { searchWithFilter } from '@/net/search';

const take = 10;

/** What the first page was asked with: the later ones are its continuation. */
interface Question {
  keyword: string;
  filters: string;
  order: number;
  skip: number;
}

/** An activity and a collection may have one number. */
const keyOf = ({ id, objectType }: SearchResultItem) => `${objectType}/${id}`;

export async function loadPage(question: Question) {
  const { keyword, filters, order, skip } = question;
  const { data } = await searchWithFilter(filters, order, keyword, skip, take);
  const total = data.meta.total ?? 0;
  const isLast = skip + take >= total || data.catalogSearch.length === 0;
  return {
    question,
    total,
    items: data.catalogSearch,
    recommendedObjects: data.recommendedObjects?.objectItems ?? [],
    next: isLast ? undefined : { ...question, skip: skip + take },
  };
}

export function keepPage(page: Awaited<ReturnType<typeof loadPage>>, isFirstPage: boolean): void {
  const { question, total, items, recommendedObjects } = page;
  const stored = store.getState().searchInfo.searchResult as SearchResultItem[];
  const before = isFirstPage ? [] : stored;
  const known = new Set(before.map(keyOf));
  const fresh = items.filter((item) => known.size < known.add(keyOf(item)).size);
  store.dispatch(setSearchResult({ result: [...before, ...fresh], total, recommendedObjects }));
  store.dispatch(setSearchParams({ skip: question.skip + take, take }));
  if (isFirstPage && question.keyword) store.dispatch(saveUserSearch(question.keyword));
}

/** The results that the store keeps, and their pages; it also says by what they are chosen. */
export function useResults(keyword: () => string) {
  const firstQuestion = (): Question => {
    const { searchFilters, order } = store.getState().searchInfo;
    return { keyword: keyword(), filters: getSelectedFiltersStr(searchFilters), order, skip: 0 };
  };
  const paging = usePaging((from?: Question) => loadPage(from ?? firstQuestion()), keepPage);
  const items = useAppSelector(({ searchInfo }) => searchInfo.searchResult) as SearchResultItem[];
  // After a new search that failed there is nothing to go on with.
  const loadMore = async () => {
    if (items.length > 0) await paging.loadMore();
  };
  return { ...paging, items, loadMore };
}
