import { useEffect, useRef } from 'react';
import { likeObject, undoLikeObject } from '@/net/activities';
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
    const { objectID, userHasLiked: wasLiked = false } = activity;
    if (objectID === undefined) return;
    void onRefresh(true);
    try {
      await (wasLiked ? undoLikeObject(objectID) : likeObject(objectID));
    } catch {
      // A load may have brought the server's own state meanwhile.
      const { objectID: shownID, userHasLiked = false } = shown.current;
      if (shownID === objectID && userHasLiked !== wasLiked) void onRefresh(true);
    }
  };
}
