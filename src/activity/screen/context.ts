import { createContext, useContext } from 'react';
import type { GetActivityDetail } from '@/core/navigation/followUnit';
import type { ActivityRecord, UnitRecord } from '@/net/records';
import type { TakeVideo, VideoHost } from '@/players';

/**
 * What the parts of the activity screen can ask of it: its header, tabs, rows and unit cards.
 * Every operation stays the same function for the life of the screen, so that rows need not be
 * drawn again for them. Registering has its own place: parts draw `RegisterButton`.
 */
export interface ActivityScreen {
  /** Loads the activity again and goes on with what follows from it. Fails when the load fails. */
  getActivityDetail: GetActivityDetail;
  /** With true the shown like only flips; otherwise the activity is loaded again, silently. */
  onRefresh: (likeToggled?: boolean) => Promise<void>;
  /** The user chooses a unit. */
  setUnit: (unit: UnitRecord) => void;
  onPressTeaser: () => void;
  /** Opens the unit's own screen, or tells why it is locked. */
  onDetailPress: (unit: UnitRecord, openSecondTab?: boolean, fromMenu?: boolean) => void;
  /** A menu opens: a playing video pauses. */
  threeDotsClick: () => void;
  /** Flips the busy overlay. */
  changeActivityUnitLoading: () => void;
  /** Adds the activity to the user's favourites or takes it out of them. */
  setFavourite: (isFavourite: boolean) => Promise<void>;
  /** False once the screen has gone. */
  isHere: () => boolean;
  /** The user's way back; answers that the press was taken. */
  backFunction: () => boolean;
}

/** What only the player of videos and podcasts is given. */
export interface SlotVideo extends Omit<VideoHost, 'unit' | 'getActivityDetail'> {
  /** The units that can be played one after another. */
  unitsArray: UnitRecord[];
  /** The floating window's video goes on here: at once, or when the user starts it. */
  playVideoFromDetach?: boolean;
  /** The player has taken over the floating window's video. */
  clearDetachProps: () => void;
  setDetachVideoData: (take: TakeVideo | null) => void;
}

/** What every card in the slot is given; the rest comes from `useActivityScreen`. */
export interface UnitCardProps {
  unit: UnitRecord;
  activity: ActivityRecord;
  video?: SlotVideo;
}

export const ActivityScreenContext = createContext<ActivityScreen | null>(null);

export function useActivityScreen(): ActivityScreen {
  const screen = useContext(ActivityScreenContext);
  if (!screen) throw new Error('This part belongs inside the activity screen');
  return screen;
}
