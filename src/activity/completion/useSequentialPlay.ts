import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import type { UnitProgressId, UnitRecord, UnitRecordId } from '@/net/records';
import type { SlotVideo } from '../screen/context';
import { nextUnit } from '@/core/rules';
import { timersRest } from '@/platform/timers';
import type { SelectedUnit } from '../slot/useSelection';
import { useStable } from '../screen/useStable';

/** The user sees that the video has ended before the next one comes. */
const pause = 500;

/** Told by the unit, so that nothing outlives its selection. */
interface Play {
  /** The player has made it ready and will go on from it. */
  from?: UnitRecordId;
  autoStart?: UnitRecordId;
  surveyAfter?: UnitRecordId;
}

interface Options {
  units: readonly UnitRecord[];
  selection: SelectedUnit;
  /** Only a video has the way out of it. */
  leaveFullscreen: () => void;
}

/** One unit after another, as long as the user only watches. */
export function useSequentialPlay({ units, selection, leaveFullscreen }: Options) {
  const { unit } = selection;
  const [play, setPlay] = useState<Play>({});
  const next = unit && play.from === unit.id ? nextUnit(units, unit) : undefined;

  /** The next unit comes when the shown one has ended and is released, in whichever order. */
  const ended = useRef<UnitRecordId>(undefined);
  const released = useRef<UnitRecordId>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function forget(): void {
    clearTimeout(timer.current);
    ended.current = undefined;
    released.current = undefined;
  }

  const actions = useStable({
    /** What has been chosen meanwhile stays. */
    goOn: (from: UnitRecordId) => {
      if (unit?.id !== from || !next) return;
      if (!next.startsByItself || next.unit.isLocked) leaveFullscreen();
      setPlay({ autoStart: next.startsByItself ? next.unit.id : undefined });
      selection.goTo(next.unit);
    },
    goOnWhenDone: () => {
      const from = unit?.id;
      if (from === undefined || ended.current !== from || released.current !== from) return;
      forget();
      if (timersRest()) actions.goOn(from);
      else timer.current = setTimeout(() => actions.goOn(from), pause);
    },
    handleSequentialUnits: () => {
      forget();
      setPlay((now) => ({ ...now, from: unit?.id }));
    },
    handleAutoStartNextUnitTriggerForSequentialPlay: () => {
      // In the background only a video goes on.
      if (AppState.currentState !== 'active' && !next?.startsByItself) return;
      ended.current = unit?.id;
      actions.goOnWhenDone();
    },
    endWaits: () => {
      released.current = undefined;
      ended.current = unit?.id;
    },
    replayPressedAfterSurvey: () => setPlay((now) => ({ ...now, surveyAfter: undefined })),
    /** A report is on its way: what follows from it is not known yet. */
    hold: (reported: UnitProgressId) => {
      if (reported === unit?.unitID) released.current = undefined;
    },
    /** Nothing stands between the unit and the next one any more. */
    moveOn: (reported: UnitProgressId | null) => {
      if (reported !== unit?.unitID) return;
      released.current = unit.id;
      actions.goOnWhenDone();
    },
    surveyOpens: (reported: UnitProgressId | null) => {
      forget();
      leaveFullscreen();
      if (reported === unit?.unitID) setPlay((now) => ({ ...now, surveyAfter: unit.id }));
    },
    /** The user chooses for themselves. */
    cancel: () => {
      forget();
      setPlay({});
    },
  });

  const hasSequentialNextUnit = Boolean(next?.startsByItself);
  const video: Partial<SlotVideo> = {
    autoStart: unit !== null && play.autoStart === unit.id,
    hasSequentialNextUnit,
    handleSequentialUnits: actions.handleSequentialUnits,
    handleAutoStartNextUnitTriggerForSequentialPlay:
      actions.handleAutoStartNextUnitTriggerForSequentialPlay,
    endWaits: actions.endWaits,
    unitHasSurvey: unit !== null && play.surveyAfter === unit.id,
    replayPressedAfterSurvey: actions.replayPressedAfterSurvey,
  };
  const { hold, moveOn, surveyOpens, cancel } = actions;
  return { video, hold, moveOn, surveyOpens, cancel };
}
export type SequentialPlay = ReturnType<typeof useSequentialPlay>;
