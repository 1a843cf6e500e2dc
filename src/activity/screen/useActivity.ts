import { useRef, useState } from 'react';
import { getActivity } from '@/net/activities';
import type { ActivityRecord } from '@/net/records';

interface LoadedActivity {
  record: ActivityRecord | null;
  /** It came from the server; the record of a card may lack the contents. */
  isLoaded: boolean;
}

/** The shown activity. A reply never takes the place of a newer one. */
export function useActivity(opened?: ActivityRecord) {
  const [{ record, isLoaded }, setLoaded] = useState<LoadedActivity>({
    record: opened ?? null,
    isLoaded: false,
  });
  const lastAsked = useRef(0);
  const lastShown = useRef(0);

  /** `onShown` hears of the record when it is the one to show. Fails without a record. */
  async function load(
    question: Parameters<typeof getActivity>,
    onShown: (record: ActivityRecord) => void,
  ): Promise<ActivityRecord> {
    const turn = ++lastAsked.current;
    const { data } = await getActivity(...question);
    const { activity } = data.activityList;
    if (!activity) throw new Error('The user may not see this activity.');
    if (turn > lastShown.current) {
      lastShown.current = turn;
      setLoaded({ record: activity, isLoaded: true });
      onShown(activity);
    }
    return activity;
  }

  /** Changes fields before, or without, the server saying so. */
  const change = (fields: (shown: ActivityRecord) => Partial<ActivityRecord>) =>
    setLoaded((loaded) =>
      loaded.record
        ? { ...loaded, record: { ...loaded.record, ...fields(loaded.record) } }
        : loaded,
    );

  return { activity: record, isLoaded, load, change };
}
