/*
 * Lists the people in and around a group and changes their standing. One address serves three
 * lists, which answerMembers tells apart by the query, each with its own right and its own key in
 * the answer. Invite turns "none" into "invited", and ChangeStatus turns "waiting" into "member"
 * or "none". Both look up the people with the expected standing first, so nobody else's is
 * changed.
 */
import type { GroupMember } from '../../src/net/records';
import type { Colleague } from '../company/colleagues';
import { inDays } from '../company/courses/when';
import type { Group } from '../groups/model';
import { authorRecord } from '../groups/records';
import { peopleIn, rightsIn, standingOf } from '../groups/standing';
import { json, text } from '../replies';
import type { Area } from '../router';
import { inGroup, inGroupWith } from './groups';
import { matches, metaOf, pageOf } from './lists';
import { refusal, userRoutes, type Call } from './routes';

const memberOf = (group: Group, person: Colleague): GroupMember => ({
  ...authorRecord(person),
  IsManager: standingOf(group, person) === 'manager',
});

function answerMembers(call: Call, group: Group) {
  const { world, company, request } = call;
  const rights = rightsIn(group, call.person);
  // Tested before getNonMembers, so a request with both gets those who are waiting.
  if (request.query.get('status[0]') === '4') {
    if (!rights.isManager) return refusal('Only managers see who is waiting.', 403);
    const waiting = peopleIn(world, company, group, 'waiting');
    // No date of asking is read here; it is derived from the id, so each person keeps the same
    // offset. For id 10 it is -(10 % 7) - 1 = -4 days, and the ids spread over -1 to -7.
    const records = waiting.map((person) => ({
      ...authorRecord(person),
      AddDate: inDays(-(person.userID % 7) - 1, 9),
    }));
    return json({ WaitingApprovalMembers: records });
  }
  if (request.query.get('getNonMembers') === 'true') {
    if (!rights.canAct) return refusal('You may not invite anybody.', 403);
    // Name and surname are joined, so that a search is compared with the full name.
    const people = peopleIn(world, company, group, 'none').filter(({ userName, userSurname }) =>
      matches(call, `${userName} ${userSurname}`),
    );
    const Members = pageOf(call, people).map(authorRecord);
    return json({ NonMembers: { Members, Meta: metaOf(call, people.length) } });
  }
  if (!rights.canRead) return refusal('The group is closed to you.', 403);
  const found = peopleIn(world, company, group, 'manager', 'member').filter(
    ({ userName, userSurname }) => matches(call, `${userName} ${userSurname}`),
  );
  const Members = pageOf(call, found).map((person) => memberOf(group, person));
  // The total counts all that were found, not just those on the page.
  return json({ ActiveMembers: { Members, Meta: { total: found.length } } });
}

function decide({ request: { query }, world, company }: Call, group: Group) {
  const waiting = peopleIn(world, company, group, 'waiting');
  // Compared as text, because the query holds strings. Somebody who isn't waiting can't be found
  // here, even if the id exists.
  const person = waiting.find(({ userID }) => String(userID) === query.get('userID'));
  if (!person) return refusal('Nobody like that is waiting.', 400);
  // Only the text "false" turns somebody down; with any other value, or none, the person becomes a
  // member.
  group.standings.set(person.userID, query.get('approve') === 'false' ? 'none' : 'member');
  return json(true);
}

function invite({ request: { body }, world, company }: Call, group: Group) {
  const strangers = peopleIn(world, company, group, 'none').map(({ userID }) => userID);
  const ids = Array.isArray(body) ? body.map(Number) : [];
  // All or nothing: if 3 is a stranger and 4 a member, [3, 4] is refused and 3 isn't invited
  // either. The test for length is needed because `every` is true for an empty list.
  if (!ids.length || !ids.every((id) => strangers.includes(id)))
    return text('Somebody of these is in the group already.', 409);
  for (const id of ids) group.standings.set(id, 'invited');
  return json(true);
}

/** Who is in a group, and who decides about the others. */
export const groupMembers: Area = (router) => {
  const { get, post, put } = userRoutes(router);
  get('socialgroups/Members', inGroup(answerMembers));
  post('socialgroups/Invite', inGroupWith('canAct', invite));
  put('socialgroups/ChangeStatus', inGroupWith('isManager', decide));
};
