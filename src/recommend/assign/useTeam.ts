import { useEffect, useRef, useState } from 'react';
import { usePages } from '@/core/ui/usePages';
import { useSearch } from '@/core/ui/useSearch';
import { loadTeam, type Places, type TeamPage } from './team';

const take = 20;
const delay = 750;
const shortest = 3;

interface Question {
  keyword: string;
  isDirect: boolean;
}

/** Whom a manager can assign, and how many the activity still takes. */
export function useTeam(activityId: number) {
  const [isDirect, setDirect] = useState(true);
  const [places, setPlaces] = useState<Places>({ taken: 0, limit: -1 });
  /** All that was loaded without a search. */
  const whole = useRef<TeamPage & { isDirect: boolean }>(undefined);
  const turn = useRef(0);

  const load = async (skip: number, count: number, asked: Question): Promise<TeamPage> => {
    const mine = ++turn.current;
    const { keyword } = asked;
    const before = whole.current;
    const isTooShort = keyword !== '' && keyword.length < shortest && before !== undefined;
    if (isTooShort && skip === 0) {
      setPlaces(before.places);
      return before;
    }
    const isSearch = keyword.length >= shortest;
    const only = isTooShort ? before.isDirect : asked.isDirect;
    const page = await loadTeam(activityId, isSearch ? keyword : '', only, skip, count);
    // A newer question was asked.
    if (mine !== turn.current) return page;
    // An empty page further down tells nothing of the activity.
    const known = skip && before && !page.items.length ? before.places : page.places;
    if (!isSearch)
      whole.current = {
        ...page,
        isDirect: only,
        places: known,
        items: skip && before ? [...before.items, ...page.items] : page.items,
        received: skip + (page.received ?? 0),
      };
    if (!skip || page.items.length) setPlaces(known);
    return page;
  };

  const search = useSearch({ search: () => void pages.refresh(), shortest: 0, delay });
  const pages = usePages(load, {
    take,
    question: () => ({ keyword: search.keyword(), isDirect }),
  });
  const { refresh } = pages;
  useEffect(() => void refresh(), [refresh, isDirect]);
  return { search, pages, places, isDirect, toggleDirect: () => setDirect(!isDirect) };
}
