import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { activityUnitTypes, getUnitProperties, unitType } from '@/core/enumerations';
import { convertUnitOrDirectories } from '@/core/rules';
import { isFloatingVideoOpen } from '@/core/session/switches';
import { store } from '@/core/store';
import { setDetachVideo, setDetachVideoRate } from '@/core/store/detachVideo';
import type { ActivityRecord } from '@/net/records';
import type { SlotVideo, VideoReport } from '../screen/context';
import { restoreVideoRate, settleFloatingWindow, type TakenOver } from './floatingVideo';
import type { SelectedUnit } from './useSelection';

interface Options {
  activity: ActivityRecord | null;
  selection: SelectedUnit;
  takenOver: TakenOver;
}

/** A video comes in from the floating window and goes back there when the screen is left. */
export function useSlotVideo({ activity, selection, takenOver }: Options) {
  const [rate, setRate] = useState(1);
  const [isFullscreen, onFullScreen] = useState(false);
  const [menuOpenings, setMenuOpenings] = useState(0);
  const [plays, setPlays] = useState(takenOver.plays);
  const report = useRef<VideoReport>(null);
  const recordingIsDeleted = useRef(false);
  const navigation = useNavigation();

  const takeOver = useEffectEvent(() => {
    settleFloatingWindow(takenOver);
    // Without a readable note the rate stays 1.
    restoreVideoRate().then(setRate, () => undefined);
  });
  useEffect(() => takeOver(), []);

  const handOver = useEffectEvent(() => {
    const { unit } = selection;
    if (!report.current?.playing || recordingIsDeleted.current || !isFloatingVideoOpen()) return;
    if (unit?.unitType !== unitType.course) return;
    if (getUnitProperties(unit).type !== activityUnitTypes.video) return;
    store.dispatch(setDetachVideo(report.current.data));
    store.dispatch(setDetachVideoRate(report.current.data.rate ?? null));
  });
  useEffect(() => navigation.addListener('beforeRemove', () => handOver()), [navigation]);

  const unitsArray = useMemo(
    () => convertUnitOrDirectories(activity?.unitordirectories) ?? [],
    [activity],
  );
  const video: SlotVideo = {
    unitsArray,
    rate,
    setRate,
    isFullscreen,
    onFullScreen,
    menuOpenings,
    playVideoFromDetach: plays,
    clearDetachProps: () => {
      selection.forgetFloating();
      setPlays(undefined);
    },
    setDetachVideoData: (latest) => {
      report.current = latest;
    },
  };
  return {
    video,
    isFullscreen,
    openMenu: () => setMenuOpenings((count) => count + 1),
    /** After the user gave up the activity nothing of it goes on playing. */
    deleteRecording: () => {
      recordingIsDeleted.current = true;
    },
  };
}
