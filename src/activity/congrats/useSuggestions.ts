import { useEffect, useState } from 'react';
import type { ActivityRecord, ObjectListItem } from '@/net/records';
import { getSuggestionActivity } from '@/net/suggestions';
import { areSimilarOpen, getSimilar } from '../suggestions/similar';

export interface Suggestions {
  /** What the user has begun and could finish next. */
  ongoing?: ActivityRecord | null;
  similar: ObjectListItem[];
}

async function load(activityId: number): Promise<Suggestions> {
  const ongoing = (await getSuggestionActivity()).data.activity;
  return { ongoing, similar: await getSimilar(activityId, 2, ongoing ? 1 : 2) };
}

/** What could come next; without the server's suggestions nothing is asked for. */
export function useSuggestions(activityId: number): Suggestions & { areOpen: boolean } {
  const [suggestions, setSuggestions] = useState<Suggestions>({ similar: [] });
  const [areOpen] = useState(areSimilarOpen);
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
