import { useState } from 'react';
import { useLoad } from '@/core/ui/useLoad';
import type { ActivityRecord, ObjectListItem } from '@/net/records';
import { getSuggestionActivity } from '@/net/suggestions';
import { areSimilarOpen, getSimilar } from '../suggestions/getSimilar';

export interface Suggestions {
  /** What the user has begun and could finish next. */
  ongoing?: ActivityRecord;
  similar: ObjectListItem[];
}

async function loadSuggestions(activityId: number): Promise<Suggestions> {
  const ongoing = (await getSuggestionActivity()).data.activity;
  return { ongoing, similar: await getSimilar(activityId, 2, ongoing ? 1 : 2) };
}

const none: Suggestions = { similar: [] };

/** What could come next; without the server's suggestions nothing is asked for. */
export function useSuggestions(activityId: number): Suggestions & { areOpen: boolean } {
  const [areOpen] = useState(areSimilarOpen);
  const { load } = useLoad(async () => (areOpen ? loadSuggestions(activityId) : none), activityId);
  return { ...(load.state === 'ready' ? load.value : none), areOpen };
}
