/*
 * Looks up mention suggestions for a keyword and exposes them with a loading flag. `search` may be
 * called at each letter, and since replies can arrive out of order, a turn counter lets only the
 * latest call store its result.
 */
import { useCallback, useRef, useState } from 'react';
import { editionConfig } from '@/core/edition';
import { getEncryptedPhotoURL } from '@/core/text';
import type { Mention } from '@/net/records';
import { getMentionSearchResult } from '@/net/socialgroups';
import type { Suggestion } from './tracker';

export const mentionTypes = { user: 1, socialGroup: 6, course: 37 } as const;
const shortest = 3;

async function asSuggestion(found: Mention): Promise<Suggestion> {
  const { id, type, referenceID, value: label } = found;
  // A user's photo path has to be requested; other kinds bring their own. Without a path the
  // address stays empty rather than being the bare base.
  const path =
    type === mentionTypes.user ? await getEncryptedPhotoURL({ id: referenceID }) : found.imageUrl;
  return { type, referenceID, id, label, imageUrl: path ? editionConfig.imageBaseUrl + path : '' };
}

const find = async (keyword: string): Promise<Suggestion[]> =>
  Promise.all((await getMentionSearchResult(keyword)).map(asSuggestion));

/** Finds who and what can be mentioned, at each letter. */
export function useMentionSearch() {
  const [found, setFound] = useState<{ suggestions: Suggestion[]; isLoading: boolean }>({
    suggestions: [],
    isLoading: false,
  });
  const turn = useRef(0);
  const search = useCallback(async (keyword: string) => {
    // Counted before the length check, so shortening "eli" to "el" also discards the reply still
    // under way for "eli".
    const mine = ++turn.current;
    const isDue = keyword.length >= shortest;
    // What was found stays until the next reply, so that the list doesn't come and go.
    setFound(({ suggestions }) => ({ suggestions: isDue ? suggestions : [], isLoading: isDue }));
    if (!isDue) return;
    // A failed search looks like one that found nothing.
    const suggestions = await find(keyword).catch(() => []);
    if (mine === turn.current) setFound({ suggestions, isLoading: false });
  }, []);
  return { ...found, search };
}
