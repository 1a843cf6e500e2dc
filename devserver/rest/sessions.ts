import { enrolmentOf, findUnit } from '../learning/enrolments';
import { sessionsFor } from '../learning/sessions';
import { json } from '../replies';
import type { Area } from '../router';
import { onNewServers, onOldServers, refusal, userRoutes, type Call } from './routes';

/** The meetings of a unit, by its `unitID`. */
function answerSessions(call: Call) {
  const { world, company, person, request } = call;
  const unitID = Number(request.query.get('unitID'));
  const found = findUnit(world, company, (unit) => unit.unitID === unitID);
  if (!found) return refusal('No such unit.', 404);
  const { state, progress } = enrolmentOf(world, person, found.activity);
  const { record } = found.unit;
  const isRegistered = state === 'registered';
  const sessions = sessionsFor(call, record, isRegistered, progress.get(record.id));
  return json({ sessions: sessions ?? [] });
}

export const sessions: Area = (router) => {
  const { get } = userRoutes(router);
  get('sessions/GetById', onNewServers(answerSessions));
  get('sessions', onOldServers(answerSessions));
};
