import type { GroupMember } from '../../src/net/records';
import type { Colleague } from '../company/colleagues';
import { inDays } from '../company/courses/when';
import type { Group } from '../groups/model';
import { authorRecord } from '../groups/records';
import { peopleIn, rightsIn, standingOf } from '../groups/standing';
import { json } from '../replies';
import type { Area } from '../router';
import { inGroup, inGroupWith } from './groups';
import { isNamed, pageOf } from './home';
import { refusal, userRoutes, type Call } from './routes';

const memberOf = (group: Group, person: Colleague): GroupMember => ({
  ...authorRecord(person),
  IsManager: standingOf(group, person) === 'manager',
});

function answerMembers(call: Call, group: Group) {
  const { world, company, request } = call;
  const rights = rightsIn(group, call.person);
  if (request.query.get('status[0]') === '4') {
    if (!rights.isManager) return refusal('Only managers see who is waiting.', 403);
    const waiting = peopleIn(world, company, group, 'waiting');
    const records = waiting.map((person, index) => ({
      ...authorRecord(person),
      AddDate: inDays(-index - 1, 9),
    }));
    return json({ WaitingApprovalMembers: records });
  }
  if (!rights.canRead) return refusal('The group is closed to you.', 403);
  const found = peopleIn(world, company, group, 'manager', 'member').filter(
    ({ userName, userSurname }) => isNamed(call, `${userName} ${userSurname}`),
  );
  const Members = pageOf(call, found).map((person) => memberOf(group, person));
  return json({ ActiveMembers: { Members, Meta: { total: found.length } } });
}

function decide({ request: { query }, world, company }: Call, group: Group) {
  const waiting = peopleIn(world, company, group, 'waiting');
  const person = waiting.find(({ userID }) => String(userID) === query.get('userID'));
  if (!person) return refusal('Nobody like that is waiting.', 400);
  group.standings.set(person.userID, query.get('approve') === 'false' ? 'none' : 'member');
  return json(true);
}

/** Who is in a group, and who decides about the others. */
export const groupMembers: Area = (router) => {
  const { get, put } = userRoutes(router);
  get('socialgroups/Members', inGroup(answerMembers));
  put('socialgroups/ChangeStatus', inGroupWith('isManager', decide));
};
