import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { listTypes } from '@/core/enumerations';
import { controlOfSurveyAndNavigate } from '@/core/session/compulsorySurvey';
import { getActivityList } from '@/net/activities';
import { failureText } from '@/net/failure';
import type { ActivityRecord } from '@/net/records';

type MyActivities =
  | { state: 'loading' }
  | { state: 'failed'; text: string }
  | { state: 'ready'; activities: ActivityRecord[] };

const { onGoingListType, notStartedListType, finishedListType, expiredListType } = listTypes;
const shownLists = [onGoingListType, notStartedListType, finishedListType, expiredListType];

async function loadAll(): Promise<ActivityRecord[]> {
  const replies = await Promise.all(shownLists.map((type) => getActivityList(type, 0, 50)));
  const all = replies.flatMap(({ data }) => data.activityList.activities ?? []);
  return [...new Map(all.map((activity) => [activity.id, activity])).values()];
}

/** The user's courses, begun ones first; loaded again whenever the screen is seen. */
export function useMyActivities() {
  const [mine, setMine] = useState<MyActivities>({ state: 'loading' });
  const lastAsked = useRef(0);

  const load = useCallback(async () => {
    const turn = ++lastAsked.current;
    const show = (next: (shown: MyActivities) => MyActivities) =>
      turn === lastAsked.current && setMine(next);
    try {
      const activities = await loadAll();
      show(() => ({ state: 'ready', activities }));
    } catch (reason) {
      // An old list is worth more than a failure.
      show((shown) =>
        shown.state === 'ready' ? shown : { state: 'failed', text: failureText(reason) },
      );
    }
  }, []);
  useFocusEffect(
    useCallback(() => {
      void controlOfSurveyAndNavigate(true).catch(() => undefined);
      void load();
    }, [load]),
  );

  const retry = () => {
    setMine({ state: 'loading' });
    void load();
  };
  return { mine, retry };
}
