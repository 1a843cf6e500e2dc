import dayjs from 'dayjs';
import { millisecondsToHHMMSS } from '@/core/text';
import { asLines } from '@/net/courseDataText';
import type { VideoPutParams } from '@/net/records';
import type { Place } from './positions';

export interface Trigger {
  /** The video doesn't play on. */
  stops: boolean;
  /** The app or page may end at once: what the server has can't be asked for then. */
  isHasty?: boolean;
  /** The activity is loaded again, and what follows from its news happens. */
  reloads: boolean;
  /** The next unit may come. */
  movesOn: boolean;
  /** The floating window tells it. */
  isFloating?: boolean;
}

/** When progress is reported. */
export const triggers = {
  end: { stops: true, reloads: true, movesOn: true },
  leftPlaying: { isHasty: true, stops: false, reloads: false, movesOn: false },
  leftPaused: { isHasty: true, stops: true, reloads: true, movesOn: false },
  paused: { stops: true, reloads: false, movesOn: false },
  closed: { stops: true, reloads: true, movesOn: false },
  otherVideo: { stops: false, reloads: true, movesOn: false },
  menu: { stops: true, reloads: true, movesOn: false },
} satisfies Record<string, Trigger>;
export type TriggerName = keyof typeof triggers;

export interface Progress extends Place {
  /** The best until now. */
  score: number;
  isCompleted: boolean;
  /** The course lets nobody seek ahead. */
  blocksForward: boolean;
  watchedSeconds: number;
  /** Whole ones, with what the report before had left. */
  toldSeconds: number;
}

/** The last moments of a video are often its credits. */
const enough = 98;

export function scoreOf({ score, furthest, duration }: Progress): number {
  // Some videos tell their length only at their end.
  if (!duration) return score;
  const seen = (furthest / duration) * 100;
  return Math.max(score, seen > enough ? 100 : seen);
}

/** Whole seconds to report; what is told too much or too little goes into the next report. */
export function wholeSeconds(seconds: number, carried: number, isFloating = false): number {
  const least = isFloating || carried < 0 ? 0 : 1;
  return Math.max(Math.trunc(seconds + carried), least);
}

export function progressReport(progress: Progress, { stops, isFloating }: Trigger): VideoPutParams {
  const { position, furthest, isCompleted, blocksForward, toldSeconds } = progress;
  const score = scoreOf(progress);
  const countsFurthest = blocksForward && !((stops || isFloating) && isCompleted);
  return asLines({
    lessonStatus: score === 100 || isCompleted ? 'C' : 'I',
    lessonLocation: String(Math.trunc(countsFurthest ? furthest : position)),
    score: String(Math.trunc(score)),
    time: millisecondsToHHMMSS(toldSeconds * 1000),
    date: dayjs().locale('en').format('DD.MM.YYYY HH:mm:ss'),
  });
}

/** Nobody watches a video that long before a report: the makers of the app want to know. */
export const isImplausible = ({ watchedSeconds, duration }: Progress): boolean =>
  (duration > 0 && watchedSeconds > 5 * duration) || watchedSeconds < 0;
