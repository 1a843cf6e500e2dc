/*
 * Picks the session of a unit to show, and finds the next moment at which a session changes. Both
 * rest on `instant`, which turns dates into milliseconds and puts missing ones after all others,
 * so that sorting and comparing need no special case. For the next moment, `getSmallestSession`
 * puts the time of change in place of each coming session's start and leaves the search for the
 * earliest to `getSmallestTimeOfSession`, which takes other points as well.
 */
import dayjs, { type ConfigType as DateInput } from 'dayjs';
import { language, type LanguageKey } from '../language';
import { virtualClassStatus } from '../enumerations';
import { noDate } from './activityState';

interface Session {
  id: number;
  startsOn: string;
  endsOn: string;
  virtualClassStatus: string;
}

const { attended, ended, notAttended, continuing, nextSession, notStarted } = virtualClassStatus;

const stateTexts: Readonly<Record<string, LanguageKey>> = {
  [attended]: 'attendedSession',
  [ended]: 'endedSession',
  [notAttended]: 'notAttendedSession',
  [continuing]: 'continuesSession',
  [nextSession]: 'nextSession',
  [notStarted]: 'hasNotBeenStartedSession',
};

/** Without a date it never comes. */
function instant(date: DateInput): number {
  // A missing date, `noDate` and a text that can't be read all end as NaN, and so as Infinity.
  const time = date && date !== noDate ? dayjs(date).valueOf() : Number.NaN;
  return Number.isNaN(time) ? Infinity : time;
}

/**
 * Both ends are exclusive. Without a start it never runs; with a start but no end it runs on from
 * there.
 */
const isRunning = ({ startsOn, endsOn }: Session) =>
  instant(startsOn) < Date.now() && Date.now() < instant(endsOn);

/**
 * Sorts a copy, since the index is later looked up in the caller's order. Equal starts give 0 and
 * two missing ones NaN; both are falsy, so the end decides.
 */
const earliest = <S extends Session>(sessions: readonly S[]): S | undefined =>
  [...sessions].sort(
    (a, b) => instant(a.startsOn) - instant(b.startsOn) || instant(a.endsOn) - instant(b.endsOn),
  )[0];

function sessionToShow<S extends Session>(sessions: readonly S[]): S | undefined {
  const inState = (state: string) => sessions.filter((s) => s.virtualClassStatus === state);
  const waiting = inState(notStarted);
  // This holds for an empty list too, 0 === 0, and `earliest` then gives undefined.
  if (waiting.length === sessions.length) return earliest(sessions);
  const open = inState(continuing);
  return (
    open.filter(isRunning).at(-1) ??
    open.at(-1) ??
    inState(nextSession)[0] ??
    waiting[0] ??
    sessions.at(-1)
  );
}

export interface ActiveSession<S> {
  targetSession?: S;
  /** -1 without a session. */
  targetIndex: number;
  sessionState: string;
}

/** The session of a unit that is shown for all of them, with the text of its state. */
export function getActiveSession<S extends Session>(
  sessions?: readonly S[] | null,
): ActiveSession<S> {
  const list = sessions ?? [];
  const targetSession = sessionToShow(list);
  const key = stateTexts[targetSession?.virtualClassStatus ?? ''];
  return {
    targetSession,
    targetIndex: list.findIndex(({ id }) => id === targetSession?.id),
    sessionState: (key && language[key]) ?? '',
  };
}

function setMinutes(date: DateInput, minutes: number, direction?: string): number {
  // Any direction but these two gives 0 and leaves the time as it is.
  const sign = { plus: 1, minus: -1 }[direction ?? ''] ?? 0;
  return instant(date) + sign * minutes * 60_000;
}

/** A time at which something of an activity changes. */
export interface TimePoint {
  id: number;
  startsOn: string | number;
  /** A session's state, or "end". */
  status?: string;
}

export interface Earliest<P> {
  smallest: P | null;
  /** The ids of all points at that time; empty when it stands alone. */
  startedTogetherIds: number[];
}

/** Sorts the points by time, too. */
export function getSmallestTimeOfSession<P extends TimePoint>(points: P[]): Earliest<P> {
  points.sort((a, b) => instant(a.startsOn) - instant(b.startsOn));
  const [first] = points;
  if (!first) return { smallest: null, startedTogetherIds: [] };
  // Instants are compared, not the raw values, because one point may hold a text and another
  // milliseconds. Points without a date tie with each other at Infinity.
  const together = points.filter((point) => instant(point.startsOn) === instant(first.startsOn));
  if (together.length === 1) return { smallest: first, startedTogetherIds: [] };
  // The sort is stable, so "first" and "last" among equal times follow the order in which the
  // points were passed.
  const smallest =
    together.find(({ status }) => status === 'end') ??
    together.filter(({ status }) => status).at(-1) ??
    first;
  return { smallest, startedTogetherIds: together.map(({ id }) => id) };
}

/** When a session next changes; users may come and go within the tolerance around it. */
function nextChange(session: Session, toleranceMinutes: number): number {
  switch (session.virtualClassStatus) {
    case notStarted:
      return setMinutes(session.startsOn, toleranceMinutes, 'minus');
    case continuing:
      return setMinutes(session.endsOn, toleranceMinutes, 'plus');
    default:
      // Only the next session gets here, as `coming` lets no other state through.
      return instant(session.startsOn);
  }
}

const coming: readonly string[] = [nextSession, notStarted, continuing];

/**
 * The spread copies each session, so neither the new start nor the sorting touches the caller's
 * records or list.
 */
export const getSmallestSession = <S extends Session>(
  sessions: readonly S[],
  toleranceMinutes: number,
) =>
  getSmallestTimeOfSession(
    sessions
      .filter((session) => coming.includes(session.virtualClassStatus))
      .map((session) => ({ ...session, startsOn: nextChange(session, toleranceMinutes) })),
  );
