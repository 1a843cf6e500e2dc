import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { activityUnitTypes, getUnitProperties, unitType } from '@/core/enumerations';
import { useWatching } from '@/core/navigation/watching';
import { convertUnitOrDirectories } from '@/core/rules';
import { isFloatingVideoOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { setDetachVideo, setDetachVideoRate } from '@/core/store/detachVideo';
import type { ActivityRecord } from '@/net/records';
import type { TakeVideo } from '@/players';
import type { SlotVideo } from '../screen/context';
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
  const takeVideo = useRef<TakeVideo>(null);
  const recordingIsDeleted = useRef(false);
  const navigation = useNavigation();

  const takeOver = useEffectEvent(() => {
    settleFloatingWindow(takenOver);
    // Without a readable note the rate stays 1.
    restoreVideoRate().then(setRate, () => undefined);
  });
  useEffect(() => takeOver(), []);
  // It will play as soon as the activity has come, unless a survey waits there.
  useWatching(plays && !activity?.surveys?.length ? 'rests' : undefined);

  const unitsArray = useMemo(
    () => convertUnitOrDirectories(activity?.unitordirectories),
    [activity],
  );

  const handOver = useEffectEvent(() => {
    const { unit } = selection;
    if (!activity || recordingIsDeleted.current || !isFloatingVideoOpen()) return;
    // Signing out removes the screen too.
    if (!store.getState().loginInfo.data) return;
    if (unit?.unitType !== unitType.course) return;
    if (getUnitProperties(unit).type !== activityUnitTypes.video) return;
    const playing = takeVideo.current?.();
    if (!playing) return;
    store.dispatch(setDetachVideo({ ...playing, activity, unitsArray }));
    store.dispatch(setDetachVideoRate(playing.rate));
  });
  useEffect(() => navigation.addListener('beforeRemove', () => handOver()), [navigation]);

  const setDetachVideoData = useCallback((take: TakeVideo | null) => {
    takeVideo.current = take;
  }, []);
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
    setDetachVideoData,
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
