import type { ActivityRecord, UnitRecord } from '@/net/records';
import type { VideoSource } from '@/platform/video';
import { sliceReducer } from './slice';

/** A unit's video in the middle of being played. */
export interface PlayingVideo {
  unit: UnitRecord;
  source: VideoSource;
  /** Where it is, and the furthest that the user has got, in seconds. */
  playedTime: number;
  furthest: number;
  rate: number;
}

/** A video that plays on in the floating window. */
export interface DetachedVideo extends Partial<PlayingVideo> {
  activity: ActivityRecord;
  unit: UnitRecord;
  /** All units that can be played one after another. */
  unitsArray: UnitRecord[];
}

export interface DetachVideoState {
  show: boolean;
  data: DetachedVideo | null;
  /** No progress report is still being written. */
  readyForLogout: boolean;
  closedInPipMode: boolean;
  /** The screen that started the video must load again. */
  sourceScreenWillBeRefresh: boolean;
  /** Handed from one player to the next. */
  videoRate: number | null;
  /** The Education tab and its inner tab. */
  focusedRouteName: { name: string; tabIndex: number } | null;
}

const initial: DetachVideoState = {
  show: false,
  data: null,
  readyForLogout: true,
  closedInPipMode: false,
  sourceScreenWillBeRefresh: false,
  videoRate: null,
  focusedRouteName: null,
};

export const setDetachVideo = (data: DetachedVideo) => ({ type: 'SETDETACHVIDEO', data }) as const;
export const clearDetachVideo = () => ({ type: 'CLEARDETACHVIDEO' }) as const;
export const setDetachClosedInPipMode = (data: boolean) =>
  ({ type: 'SETDETACHCLOSEDINPIPMODE', data }) as const;
export const setDetachReadyForLogout = (data: boolean) =>
  ({ type: 'SETDETACHREADYFORLOGOUT', data }) as const;
export const setDetachSourceScreenMustBeRefresh = (data: boolean) =>
  ({ type: 'SETDETACHSOURCESCREENWILLBEREFRESH', data }) as const;
export const setDetachVideoRate = (data: number | null) =>
  ({ type: 'SETDETACHVIDEORATE', data }) as const;
export const setFocusedRouteName = (data: DetachVideoState['focusedRouteName']) =>
  ({ type: 'SETDETACHFOCUSEDROUTENAME', data }) as const;

type Actions = ReturnType<
  | typeof setDetachVideo
  | typeof clearDetachVideo
  | typeof setDetachClosedInPipMode
  | typeof setDetachReadyForLogout
  | typeof setDetachSourceScreenMustBeRefresh
  | typeof setDetachVideoRate
  | typeof setFocusedRouteName
>;

export const detachVideo = sliceReducer<DetachVideoState, Actions>(initial, {
  SETDETACHVIDEO: (state, { data }) => ({
    ...state,
    show: true,
    // Only the video before was closed there.
    closedInPipMode: false,
    data,
  }),
  CLEARDETACHVIDEO: (state) => ({
    ...state,
    show: false,
    data: null,
    readyForLogout: true,
    sourceScreenWillBeRefresh: false,
  }),
  SETDETACHCLOSEDINPIPMODE: (state, { data }) => ({ ...state, show: false, closedInPipMode: data }),
  SETDETACHREADYFORLOGOUT: (state, { data }) => ({ ...state, readyForLogout: data }),
  SETDETACHSOURCESCREENWILLBEREFRESH: (state, { data }) => ({
    ...state,
    sourceScreenWillBeRefresh: data,
  }),
  SETDETACHVIDEORATE: (state, { data }) => ({ ...state, videoRate: data }),
  SETDETACHFOCUSEDROUTENAME: (state, { data }) => ({ ...state, focusedRouteName: data }),
});
