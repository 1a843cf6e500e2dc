import { useState } from 'react';
import { store, useAppSelector } from '@/core/store';
import { saveUserSearch, setSearchParams, setSearchResult } from '@/core/store/searchInfo';
import { usePaging, withPage } from '@/core/ui/usePages';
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
  /** More than a page: all that was shown of these results. */
  count?: number;
}

/** An activity and a collection may have one number. */
const keyOf = ({ id, objectType }: SearchResultItem) => `${objectType}/${id}`;

const listOf = ({ keyword, filters, order }: Question) => JSON.stringify([keyword, filters, order]);

export async function loadPage(question: Question) {
  const { keyword, filters, order, skip, count = take } = question;
  const { data } = await searchWithFilter(filters, order, keyword, skip, count);
  const total = data.meta.total ?? 0;
  // A server may send fewer than it is asked for at once.
  const end = skip + Math.max(take, data.catalogSearch.length);
  const isLast = end >= total || data.catalogSearch.length === 0;
  return {
    question,
    end,
    total,
    items: data.catalogSearch,
    recommendedObjects: data.recommendedObjects?.objectItems ?? [],
    next: isLast ? undefined : { ...question, skip: end, count: take },
  };
}

export function keepPage(page: Awaited<ReturnType<typeof loadPage>>, isFirstPage: boolean): void {
  const { question, end, total, items, recommendedObjects } = page;
  const stored = store.getState().searchInfo.searchResult as SearchResultItem[];
  const result = withPage(isFirstPage ? [] : stored, items, keyOf);
  store.dispatch(setSearchResult({ result, total, recommendedObjects }));
  store.dispatch(setSearchParams({ skip: end, take }));
  if (isFirstPage && question.keyword) store.dispatch(saveUserSearch(question.keyword));
}

/** The results that the store keeps, and their pages; it also says by what they are chosen. */
export function useResults(keyword: () => string) {
  const firstQuestion = (): Question => {
    const { searchFilters, order } = store.getState().searchInfo;
    return { keyword: keyword(), filters: getSelectedFiltersStr(searchFilters), order, skip: 0 };
  };
  /** Which results are shown: others are another list. */
  const [list, setList] = useState('');
  const paging = usePaging(
    (from?: Question) => {
      const question = from ?? firstQuestion();
      if (from || listOf(question) !== list) return loadPage(question);
      // Whoever comes back finds their place again.
      const { skip } = store.getState().searchInfo.searchParams;
      return loadPage({ ...question, count: Math.max(skip, take) });
    },
    (page, isFirstPage) => {
      keepPage(page, isFirstPage);
      setList(listOf(page.question));
    },
    { question: firstQuestion },
  );
  const items = useAppSelector(({ searchInfo }) => searchInfo.searchResult) as SearchResultItem[];
  // After a new search that failed there is nothing to go on with.
  const loadMore = async () => {
    if (items.length > 0) await paging.loadMore();
  };
  return { ...paging, items, list, loadMore };
}
