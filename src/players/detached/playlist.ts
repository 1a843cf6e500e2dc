import { AppState } from 'react-native';
import { findUnit, nextUnit } from '@/core/rules';
import { floatingVideosFollow } from '@/core/rules/switches';
import { store } from '@/core/store';
import {
  clearDetachVideo,
  setDetachClosedInPipMode,
  setDetachVideo,
  setDetachVideoRate,
  type DetachedVideo,
} from '@/core/store/detachVideo';
import { getActivity } from '@/net/activities';
import type { UnitRecord } from '@/net/records';

/** The video after this one; other content ends the playlist. */
export function nextVideo({ unit, unitsArray }: DetachedVideo): UnitRecord | undefined {
  const next = floatingVideosFollow() ? nextUnit(unitsArray, unit) : undefined;
  return next?.startsByItself ? next.unit : undefined;
}

/** What has just been watched may have opened it. */
async function lookAgain(unit: UnitRecord): Promise<UnitRecord> {
  const { data } = await getActivity(unit.activity);
  const { activity } = data.activityList;
  return findUnit(activity?.unitordirectories, ({ id }) => id === unit.id) ?? unit;
}

function endWindow(): void {
  store.dispatch(setDetachVideoRate(null));
  const isAway = AppState.currentState !== 'active';
  store.dispatch(isAway ? setDetachClosedInPipMode(true) : clearDetachVideo());
}

/** The next video takes the place of the one that is over; after the last one the window closes. */
export async function goOn(over: DetachedVideo, isReported: Promise<boolean>): Promise<void> {
  /** The user has closed the window meanwhile, or another video floats. */
  const isOutdated = () => store.getState().detachVideo.data !== over;
  let next = nextVideo(over);
  if (!next || next.isLocked) await isReported;
  if (isOutdated()) return;
  if (next?.isLocked) next = await lookAgain(next);
  if (isOutdated()) return;
  if (!next || next.isLocked) return endWindow();
  const { activity, unitsArray, rate } = over;
  store.dispatch(setDetachVideo({ activity, unitsArray, rate, unit: next }));
}
