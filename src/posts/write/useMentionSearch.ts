import { useCallback, useRef, useState } from 'react';
import { editionConfig } from '@/core/edition';
import { getEncryptedPhotoURL } from '@/core/text';
import type { ServerRecord } from '@/net/records';
import { recordsOf } from '@/net/recordsOf';
import { getMentionSearchResult } from '@/net/socialgroups';
import type { Suggestion } from './tracker';

export const mentionTypes = { user: 1, socialGroup: 6, course: 37 } as const;
const shortest = 3;

async function asSuggestion(record: ServerRecord): Promise<Suggestion> {
  const type = Number(record.type);
  const referenceID = Number(record.referenceID);
  const path =
    type === mentionTypes.user ? await getEncryptedPhotoURL({ id: referenceID }) : record.imageUrl;
  return {
    type,
    referenceID,
    id: String(record.id),
    label: String(record.value),
    imageUrl: path ? editionConfig.imageBaseUrl + String(path) : '',
  };
}

async function find(keyword: string): Promise<Suggestion[]> {
  const { data } = await getMentionSearchResult(keyword);
  // Without a name nobody could be mentioned.
  const known = recordsOf(data?.searchResult).filter(({ value, id }) => value && id);
  return Promise.all(known.map(asSuggestion));
}

/** Finds who and what can be mentioned, at each letter. */
export function useMentionSearch() {
  const [found, setFound] = useState<{ suggestions: Suggestion[]; isLoading: boolean }>({
    suggestions: [],
    isLoading: false,
  });
  const turn = useRef(0);
  const search = useCallback(async (keyword: string) => {
    const mine = ++turn.current;
    const isDue = keyword.length >= shortest;
    // What was found stays until the next reply, so that the list doesn't come and go.
    setFound(({ suggestions }) => ({ suggestions: isDue ? suggestions : [], isLoading: isDue }));
    if (!isDue) return;
    const suggestions = await find(keyword).catch(() => []);
    if (mine === turn.current) setFound({ suggestions, isLoading: false });
  }, []);
  return { ...found, search };
}
