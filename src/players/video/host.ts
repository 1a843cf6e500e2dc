import type { UnitRecord } from '@/net/records';

/** What the activity screen gives its video player. */
export interface VideoHost {
  unit: UnitRecord;
  /** Chosen by the user, for all videos of the next hour. */
  rate: number;
  setRate: (rate: number) => void;
  isFullscreen: boolean;
  onFullScreen: (isFullscreen: boolean) => void;
  /** Each change pauses the video: a menu has opened. */
  menuOpenings: number;
  getActivityDetail: (
    activityId: number,
    firstLoad?: boolean,
    fromSuggested?: boolean,
    recommendationId?: number | null,
    completedUnitId?: number,
  ) => Promise<void>;
  /** The unit starts by itself: the video before it has ended. */
  autoStart?: boolean;
  /** A video follows and will start by itself. */
  hasSequentialNextUnit?: boolean;
  /** The activity's survey has opened after this unit. */
  unitHasSurvey?: boolean;
  replayPressedAfterSurvey?: () => void;
  /** The unit has been made ready: which one follows it? */
  handleSequentialUnits?: () => void;
  /** The end has been reported: the next unit may come. */
  handleAutoStartNextUnitTriggerForSequentialPlay?: () => void;
}
