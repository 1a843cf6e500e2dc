import { useState } from 'react';
import { usePaging } from '@/core/ui/usePages';
import { recordsOf } from '@/net/recordsOf';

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
  const items = recordsOf(stored);
  return { ...paging, items: hasCome || items.length > 0 ? items : undefined };
}
