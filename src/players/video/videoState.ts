import type { SubtitleTrack } from '@/net/hostedVideo';
import type { VideoSource } from '@/platform/video';
import type { Place } from './positions';

/** All that is drawn. */
export interface VideoState extends Place {
  source?: VideoSource;
  stage: 'waiting' | 'started' | 'ended';
  paused: boolean;
  /** The user, or the video before, has started it: it plays as soon as it can. */
  isStarting: boolean;
  /** Something has been played since the unit was made ready. */
  hasPlayed: boolean;
  /** In the middle of the video, for the network. */
  isWaiting: boolean;
  hasFailed: boolean;
  tracks: readonly SubtitleTrack[];
  /** The index of the chosen track; null shows none. */
  track: number | null;
  /** The user left the app while the video played: the lock screen controls it. */
  playsOutside: boolean;
  /**
   * A video has ended there and the next is on its way. The phone's player is kept going for it: a
   * new one, or one that has stopped, may not play on in the background.
   */
  isBetween: boolean;
}

export const unprepared: Omit<VideoState, 'playsOutside' | 'isBetween'> = {
  source: undefined,
  position: 0,
  furthest: 0,
  duration: 0,
  stage: 'waiting',
  paused: true,
  isStarting: false,
  hasPlayed: false,
  isWaiting: false,
  hasFailed: false,
  tracks: [],
  track: null,
};
