import { useEffect, useState } from 'react';
import { getCompleteAndSuccessRules, type CompletionRules } from '@/net/activities';
import type { ActivityRecord } from '@/net/records';

/** What completes the activity; asked again with each of its records. */
export function useCompletionRules(activity: ActivityRecord | null): CompletionRules | null {
  const [rules, setRules] = useState<CompletionRules | null>(null);
  useEffect(() => {
    if (!activity) return;
    let isOver = false;
    getCompleteAndSuccessRules(activity.id)
      .then((reply) => !isOver && setRules(reply))
      // The old ones stay.
      .catch(() => undefined);
    return () => {
      isOver = true;
    };
  }, [activity]);
  return rules;
}
