import { useState } from 'react';
import { usePaging } from '@/core/ui/usePages';

/** A list that the store keeps: it is shown at once, and `load` puts a newer one there. */
export function useStoredList<T>(stored: readonly T[], load: () => Promise<unknown>) {
  const [hasCome, setCome] = useState(false);
  // All of them come at once.
  const paging = usePaging(
    async () => {
      await load();
      return {};
    },
    () => setCome(true),
  );
  return { ...paging, items: hasCome || stored.length > 0 ? stored : undefined };
}
