/*
 * Holds a draft of the activity filter, starting from the route's params, and loads the category
 * levels and unit kinds to choose from. A change merges fields into the draft and asks for a new
 * count. Clearing loads the levels again first and, once they are there, resets the draft, drops
 * the count and tells the list through `updateFunc`.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useParams } from '@/core/navigation/useParams';
import { useLoad } from '@/core/ui/useLoad';
import { getActivityCategoryLevel, getUnitKinds } from '@/net/activityFilters';
import { emptyFilter, type ActivityFilter } from './filter';

/** The filter as far as it is chosen, what there is to choose, and how many activities it leaves. */
export function useFilter() {
  const params = useParams('ActivityListFilter');
  const { isDynamic, updateFunc, getActivityCount } = params;
  const [filter, setFilter] = useState<ActivityFilter>(() => ({
    unitType: params.unitType,
    compulsory: params.compulsory,
    category: params.category ?? [],
    startDate: params.startDate,
    endDate: params.endDate,
  }));
  const [isChanged, setChanged] = useState(params.isClearButtonActive ?? false);
  const { count, ask, forget } = useCount(getActivityCount);
  // The ref keeps the closure of the first render, so the count is asked on mount for the filter
  // that came with the route, and later changes don't run the effect again.
  const askFirst = useRef(() => ask(filter));
  useEffect(() => void askFirst.current(), []);

  const loadLevels = async () => (isDynamic ? [] : await getActivityCategoryLevel());
  const { load: levels, change: setLevels } = useLoad(loadLevels);
  const { load: kinds } = useLoad(getUnitKinds);
  const [isClearing, setClearing] = useState(false);
  const [clearings, setClearings] = useState(0);

  return {
    filter,
    isChanged,
    count,
    levels: levels.state === 'ready' ? levels.value : [],
    kinds: kinds.state === 'ready' ? kinds.value : [],
    isLoading: isClearing || levels.state === 'loading' || kinds.state === 'loading',
    /** Grows with each clearing: what was open closes. */
    clearings,
    change(fields: Partial<ActivityFilter>): void {
      // Built once for both uses, since `filter` keeps its old value until the next render.
      const next = { ...filter, ...fields };
      setFilter(next);
      setChanged(true);
      void ask(next);
    },
    async clear(): Promise<void> {
      setClearing(true);
      const fresh = await loadLevels().catch(() => undefined);
      setClearing(false);
      // Without an answer everything stays.
      if (!fresh) return;
      setLevels(() => fresh);
      setClearings((times) => times + 1);
      setFilter(emptyFilter);
      setChanged(false);
      forget();
      updateFunc({ ...emptyFilter, isFilterActive: false });
    },
  };
}

/** How many activities the last filter leaves; nothing until that is known. */
function useCount(getCount: (filter: ActivityFilter) => Promise<number | undefined>) {
  const [count, setCount] = useState<number>();
  const turn = useRef(0);
  const ask = useCallback(
    async (filter: ActivityFilter) => {
      // Answers can arrive out of order. If questions 1 and 2 are both open, `turn` is 2, so a
      // late answer to 1 is dropped. A failed request counts as undefined and removes the old
      // number.
      const mine = ++turn.current;
      const answer = await getCount(filter).catch(() => undefined);
      if (mine === turn.current) setCount(answer);
    },
    [getCount],
  );
  const forget = () => {
    // Moving on the turn makes an answer that is still under way too old to be shown.
    turn.current++;
    setCount(undefined);
  };
  return { count, ask, forget };
}
