import type { UnitRecord } from '../../src/net/records';
import { enrolmentOf, findUnit } from '../learning/enrolments';
import { sessionsFor } from '../learning/sessions';
import { unitFor } from '../learning/units';
import { json } from '../replies';
import type { Area } from '../router';
import { onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

/** A unit that has sessions, and how the person stands to it. */
function classOf(call: Call, isMeant: (unit: UnitRecord) => boolean) {
  const { world, company, person } = call;
  const found = findUnit(world, company, isMeant);
  if (!found) return undefined;
  const { state, progress } = enrolmentOf(world, person, found.activity);
  const { record } = found.unit;
  const isRegistered = state === 'registered';
  const own = progress.get(record.id);
  const sessions = sessionsFor(call, record, isRegistered, own) ?? [];
  return { ...found, record, progress, own, isRegistered, sessions };
}

/** The meetings of a unit, by its `unitID`. */
function answerSessions(call: Call) {
  const unitID = Number(call.request.query.get('unitID'));
  const found = classOf(call, (unit) => unit.unitID === unitID);
  return found ? json({ sessions: found.sessions }) : refusal('No such unit.', 404);
}

const place = /^(-?\d+(\.\d+)?,-?\d+(\.\d+)?| , )$/;
/** What became of a check-in. */
const [recorded, wasRecorded, notNow] = [1, 2, 3];

/** Somebody is where a session takes place. */
function checkIn(call: Call) {
  const { query } = call.request;
  const [activityID, unitID, sessionNo] = ['activityID', 'unitID', 'sessionNo'].map((name) =>
    Number(query.get(name)),
  );
  const found = classOf(call, (unit) => unit.unitID === unitID);
  const session = found?.sessions.find((one) => one.sessionNo === sessionNo);
  if (!found || !session || found.activity.record.id !== activityID)
    return refusal('No such session.', 404);
  if (!found.isRegistered) return refusal('You are not registered to this course.', 403);
  if (!place.test(query.get('locationInfo') ?? '')) return refusal('That is no place.', 400);
  const { record, own, progress } = found;
  const { isLocked, lockReasonText } = unitFor(call, found.activity, found.unit);
  if (isLocked) return refusal(lockReasonText!, 403);
  if (own?.attended?.includes(session.sessionNo)) return json({ Status: wasRecorded });
  if (!['CONTINUING', 'NEXT_SESSION'].includes(session.virtualClassStatus))
    return json({ Status: notNow });
  const attended = [...(own?.attended ?? []), session.sessionNo];
  progress.set(record.id, { completionStatus: 6, successStatus: 2, ...own, attended });
  return json({ Status: recorded });
}

export const sessions: Area = (router) => {
  const { get, put, post } = userRoutes(router);
  get('sessions/GetById', onNewServers(answerSessions));
  get('sessions', onOldServers(answerSessions));
  put('sessions', checkIn);
  /** Somebody joins a virtual class now. */
  post('sessions/:id', (call) => {
    const found = classOf(call, ({ id }) => id === Number(call.request.params.id));
    return found?.isRegistered ? json(true) : refusal('No such unit.', 404);
  });
};
