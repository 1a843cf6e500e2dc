import { numberIn } from '@/net/courseDataText';

/** Where a video stands, in seconds. */
export interface Place {
  position: number;
  /** The furthest that the user has got. */
  furthest: number;
  duration: number;
}

const step = 10;

/** Too close to an end a skip would jump over it. */
const margin = 11;
const floatingMargin = 6;

export function skipTarget(
  direction: 'forward' | 'back',
  { position, duration }: Place,
  isFloating = false,
): number | undefined {
  if (direction === 'back') return position > margin ? position - step : isFloating ? 0 : 1;
  if (duration - position <= (isFloating ? floatingMargin : margin)) return undefined;
  return Math.min(position + step, duration);
}

/** Where seeking ahead is blocked. On the activity's screen the last skip may go a little too far. */
export const maySkipAhead = ({ position, furthest }: Place, isFloating: boolean): boolean =>
  isFloating ? position + step <= furthest : position < furthest;

export const maySeek = (target: number, { furthest }: Place, isBlocked: boolean): boolean =>
  !isBlocked || target <= furthest;

/**
 * A phone's lock screen moves the video by itself. It shows in a position that playing can't have
 * led to in the seconds since the last one.
 */
export const wasMoved = (
  position: number,
  last: number,
  secondsSince: number,
  rate: number,
): boolean => position < last - 1 || position > last + secondsSince * rate + 2;

/**
 * Where to go on. Who had finished begins anew, and so does who stopped in a longer video that
 * this one has replaced. A duration of 0 isn't known yet.
 */
export function resumePosition(
  stored: string | undefined,
  duration: number,
  isCompleted: boolean,
): number {
  const position = numberIn(stored);
  const isBeyond = duration > 0 && position >= duration;
  return isBeyond || (isCompleted && duration - position < 3) ? 0 : position;
}

/** The last seconds play at the normal rate. */
export const rateAt = (rate: number, { position, duration }: Place, hasEnded: boolean): number =>
  !hasEnded && duration > 0 && duration - position < 2 ? 1 : rate;
