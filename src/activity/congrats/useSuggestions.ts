import { useEffect, useState } from 'react';
import { searchListType, whereASimilarEducationalSuggestionsIsMade } from '@/core/enumerations';
import { isMlSuggestionsOpen, isSuggestionsOpen } from '@/core/session/switches';
import type { ActivityRecord, ObjectListItem } from '@/net/records';
import {
  getActivitySuggestions,
  getSuggestionActivity,
  recommendationView,
} from '@/net/suggestions';

export interface Suggestions {
  /** What the user has begun and could finish next. */
  ongoing?: ActivityRecord | null;
  similar: ObjectListItem[];
}

async function load(activityId: number): Promise<Suggestions> {
  const ongoing = (await getSuggestionActivity()).data.activity;
  const page = await whereASimilarEducationalSuggestionsIsMade(2);
  const { activity } = searchListType;
  const { data } = await getActivitySuggestions(activityId, activity, 0, ongoing ? 1 : 2, page);
  const similar = data.objectList?.objectItems ?? [];
  if (similar.length > 0)
    recommendationView(similar.map(({ recommendationCode }) => recommendationCode)).catch(
      () => undefined,
    );
  return { ongoing, similar };
}

/** What could come next; without the server's suggestions nothing is asked for. */
export function useSuggestions(activityId: number): Suggestions & { areOpen: boolean } {
  const [suggestions, setSuggestions] = useState<Suggestions>({ similar: [] });
  const [areOpen] = useState(() => isMlSuggestionsOpen() && isSuggestionsOpen());
  useEffect(() => {
    if (!areOpen) return;
    let isOver = false;
    load(activityId).then(
      (loaded) => !isOver && setSuggestions(loaded),
      () => undefined,
    );
    return () => {
      isOver = true;
    };
  }, [areOpen, activityId]);
  return { ...suggestions, areOpen };
}
