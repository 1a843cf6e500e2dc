import type { GetActivityDetail } from '@/core/navigation/followUnit';
import type { PlayingVideo } from '@/core/store/detachVideo';
import type { UnitRecord } from '@/net/records';

/** Answers nothing when no video plays, and no source when it has failed to load. */
export type TakeVideo = () =>
  PlayingVideo | (Pick<PlayingVideo, 'unit' | 'rate'> & { source?: undefined }) | undefined;

/** The small window above the screens plays it. */
export interface FloatingPlay {
  /** Another player was in the middle of it. */
  from?: PlayingVideo;
  /** The video is over, or there is none to play. The report may still be on its way. */
  goOn: (isReported: Promise<boolean>) => void;
}

/** What the activity screen gives its video player. */
export interface VideoHost {
  unit: UnitRecord;
  /** The video lies on the device: it plays without the servers, and freely. */
  fileUri?: string;
  /** Chosen by the user, for all videos of the next hour. */
  rate: number;
  setRate: (rate: number) => void;
  isFullscreen: boolean;
  onFullScreen: (isFullscreen: boolean) => void;
  /** Each change pauses the video: a menu has opened. */
  menuOpenings: number;
  getActivityDetail: GetActivityDetail;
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
  /** The end waits for the network: the next unit comes once the server has it. */
  endWaits?: () => void;
  /** Gets what takes the playing video out of the player; it may go on in the floating window. */
  setDetachVideoData?: (take: TakeVideo | null) => void;
  floating?: FloatingPlay;
}
