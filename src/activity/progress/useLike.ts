import { useEffect, useRef } from 'react';
import { turnLike } from '@/net/likes';
import type { ActivityRecord } from '@/net/records';
import { useActivityScreen } from '../screen/context';

/** Likes the activity or takes the like back. The heart turns at once, and back when that fails. */
export function useLike(activity: ActivityRecord): () => Promise<void> {
  const { onRefresh } = useActivityScreen();
  const shown = useRef(activity);
  useEffect(() => {
    shown.current = activity;
  }, [activity]);

  return async () => {
    const { objectID, userHasLiked = false } = activity;
    if (objectID === undefined) return;
    void onRefresh(true);
    const isLiked = await turnLike(objectID, !userHasLiked);
    // A load may have brought the server's own state meanwhile.
    const { objectID: shownID, userHasLiked: isShownLiked = false } = shown.current;
    if (shownID === objectID && isShownLiked !== isLiked) void onRefresh(true);
  };
}
