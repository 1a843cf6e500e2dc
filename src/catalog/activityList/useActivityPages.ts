/*
 * Fetches a list of activities in ranges and keeps the order and filter that the ranges are asked
 * with. A question bundles keyword, order and filter; the paging hook takes the function that
 * builds it and passes a question along with each range to `ask`, which turns it into one request.
 * Setting the order or filter changes state alone.
 */
import { useState } from 'react';
import { useParams } from '@/core/navigation/useParams';
import { usePages } from '@/core/ui/usePages';
import { useSearch } from '@/core/ui/useSearch';
import { getActivityList } from '@/net/activities';
import { calculateCategoryValue, emptyFilter, type ActivityFilter } from './filter';

interface Question {
  keyword: string;
  order: number | null;
  filter: ActivityFilter;
}

async function ask(
  list: { listType: number; isDynamic?: boolean },
  [skip, take]: [skip: number, take: number],
  { keyword, order, filter }: Question,
) {
  const { data } = await getActivityList(
    list.listType,
    skip,
    take,
    list.isDynamic,
    order,
    filter.unitType,
    filter.compulsory,
    calculateCategoryValue(filter.category),
    keyword,
    filter.startDate,
    filter.endDate,
  );
  const { activities, meta } = data.activityList;
  return { items: activities.entries, received: activities.received, total: meta?.total };
}

/** The pages of the list, as it is searched, sorted and filtered; a change waits for a refresh. */
export function useActivityPages() {
  const { orderId: firstOrder = 0, ...list } = useParams('ActivityList');
  const [orderId, setOrderId] = useState(firstOrder);
  const [filter, setFilter] = useState<ActivityFilter>(emptyFilter);
  // Builds the question from the current render when called, so it may name `search`, which is
  // declared further down.
  const question = (): Question => ({
    keyword: search.keyword(),
    order: list.seeAllSortIsClosed ? null : orderId,
    filter,
  });
  // `pages` doesn't exist yet here; the arrow reads it when a search runs, after the hook has
  // finished.
  const search = useSearch({ search: () => pages.refresh() });
  const pages = usePages((skip, take, asked: Question) => ask(list, [skip, take], asked), {
    question,
  });
  return {
    search,
    pages,
    orderId,
    setOrderId,
    filter,
    setFilter,
    // Takes a single entry because just the total matters. Keyword and order stay those of the
    // list, while `by` replaces its filter; without `meta` the result is undefined.
    count: async (by: ActivityFilter) =>
      (await ask(list, [0, 1], { ...question(), filter: by })).total,
  };
}
