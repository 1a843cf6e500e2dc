import { sliceReducer } from './slice';

export interface VideoToken {
  token: string;
  /** When it was given, in milliseconds. */
  startTime: number;
}

export interface VideoInfoState {
  videoTokenInfo: VideoToken | null;
}

export const setVideoToken = (data: VideoToken | null) =>
  ({ type: 'SET_VIDEO_TOKEN', data }) as const;

export const videoInfo = sliceReducer<VideoInfoState, ReturnType<typeof setVideoToken>>(
  { videoTokenInfo: null },
  { SET_VIDEO_TOKEN: (_state, { data }) => ({ videoTokenInfo: data }) },
);
