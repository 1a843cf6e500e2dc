import { shallowEqual } from 'react-redux';
import type { ActivityState, DownloadedList } from './activity';
import type { RootState } from './reducer';

const steady = <T extends object>(old: T | undefined, next: T): T =>
  old && shallowEqual(old, next) ? old : next;

const finished = (activities: DownloadedList['activities']) =>
  Object.fromEntries(Object.entries(activities).filter(([, { state }]) => state === 'FINISHED'));

/**
 * The state as it is stored. A running download ends with the app and changes several times a
 * second: it is left out, and what is stored stays the very same while it goes on.
 */
export function keepStoredState(getState: () => RootState): () => RootState {
  let stored: ActivityState | undefined;
  const settle = (activity: ActivityState): ActivityState => {
    const list = activity.downloadedList;
    const activities = steady(stored?.downloadedList.activities, finished(list.activities));
    const downloadedList = steady(stored?.downloadedList, { ...list, activities });
    return (stored = steady(stored, { ...activity, downloadedList }));
  };
  return () => {
    const state = getState();
    return { ...state, activity: settle(state.activity) };
  };
}
