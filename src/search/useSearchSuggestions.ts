import { useCallback, useRef, useState } from 'react';
import { getAutoCompleteResults, type Suggestion } from '@/net/search';

const most = 6;

const load = async (keyword: string) =>
  (await getAutoCompleteResults(keyword, 0, most)).data.genericSearchResult;

/** What somebody may mean who types; undefined until the server has said. */
export function useSearchSuggestions() {
  const [suggestions, setSuggestions] = useState<Suggestion[]>();
  const turn = useRef(0);
  const forget = useCallback(() => {
    turn.current++;
    setSuggestions(undefined);
  }, []);
  const ask = useCallback(async (keyword: string) => {
    const mine = ++turn.current;
    if (!keyword) return;
    const found = await load(keyword).catch(() => []);
    if (mine === turn.current) setSuggestions(found);
  }, []);
  return { suggestions, forget, ask };
}
