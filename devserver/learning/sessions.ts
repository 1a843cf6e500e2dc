import type { SessionRecord, UnitRecord } from '../../src/net/records';
import type { Progress } from '../company/courses/model';
import type { Call } from '../rest/routes';
import { now } from '../now';

const minute = 60_000;
const day = 24 * 60 * minute;

/** People may check in a little before a session and a little after it. */
function statusOf(
  { world, company }: Call,
  { startsOn, endsOn }: SessionRecord,
  isRegistered: boolean,
): SessionRecord['virtualClassStatus'] {
  const tolerance = Number(company.variables[332]) * minute;
  const time = now(world).getTime();
  const [start, end] = [Date.parse(startsOn), Date.parse(endsOn)];
  // The teacher has a day to write down who was there.
  if (isRegistered && time >= end + day) return 'NOT_ATTENDED';
  if (time >= end + tolerance) return 'SESSION_ENDED';
  if (time >= start) return 'CONTINUING';
  return time >= start - tolerance ? 'NEXT_SESSION' : 'NOT_STARTED';
}

/** The sessions of a unit as one person finds them now. */
export const sessionsFor = (
  call: Call,
  { id, sessions, unitType }: UnitRecord,
  isRegistered: boolean,
  progress?: Progress,
) =>
  sessions?.map((session): SessionRecord => {
    const hasAttended = progress?.attended?.includes(session.sessionNo);
    const link = `https://meet.${call.company.code}.example/${id}-${session.sessionNo}`;
    return {
      ...session,
      virtualClassStatus: hasAttended ? 'ATTENDED' : statusOf(call, session, isRegistered),
      // Left out as long as nothing is known.
      ...(hasAttended && { userHasAttended: true }),
      ...(isRegistered && unitType === -7 && { playUrl: { playUrl: link } }),
    };
  });
