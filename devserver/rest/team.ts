import type { ManagedUser } from '../../src/net/participants';
import type { Activity } from '../company/courses/model';
import type { Colleague } from '../company/colleagues';
import { authorRecord } from '../groups/records';
import { enrolmentOf, findActivity, findUnit } from '../learning/enrolments';
import { json, text, type Reply } from '../replies';
import type { Area } from '../router';
import { matches, metaOf, pageOf } from './lists';
import { onNewServers, refusal, userRoutes, type Call } from './routes';

const teamSize = 40;
/** Of a class that isn't full. */
const places = { limit: 10, taken: 8 };

const peopleUnder = ({ world, person }: Call) =>
  world.people.filter(({ managerID }) => managerID === person.userID);

/** Half of those who don't use the app here report to somebody in between. */
function teamOf(call: Call, isDirect: boolean): Colleague[] {
  const others = call.world.colleagues.slice(0, isDirect ? teamSize / 2 : teamSize);
  return [...peopleUnder(call), ...others].filter(({ userName, userSurname }) => {
    const search = call.request.query.get('search') ?? '';
    const name = `${userName} ${userSurname}`;
    return (
      matches(call, name) && name.toLocaleLowerCase('tr').includes(search.toLocaleLowerCase('tr'))
    );
  });
}

/** Answers managers only. */
const ofManager = (answer: (call: Call) => Reply) => (call: Call) =>
  peopleUnder(call).length ? answer(call) : refusal('You have no team.', 403);

const against: Partial<ManagedUser>[] = [
  { ConflictInfo: { ConflictLevel: 2 } },
  { HasUserGroup: false },
  { UserActivityStatus: 1 },
  { UserActivityStatus: 0 },
];

function standingOf(call: Call, activity: Activity, user: Colleague): Partial<ManagedUser> {
  const { world } = call;
  const person = world.people.find(({ userID }) => userID === user.userID);
  const isIn = person
    ? enrolmentOf(world, person, activity).state === 'registered'
    : world.assigned.get(activity.record.id)?.has(user.userID);
  if (isIn) return { UserActivityStatus: 1 };
  return (!person && against[user.userID % 8]) || {};
}

const activityOf = ({ world, company, request }: Call) =>
  findActivity(world, company, request.query.get('activityID'));

/** Places are counted for classes only. */
const placesIn = ({ world }: Call, { record }: Activity) => ({
  UserCount: places.taken + (world.assigned.get(record.id)?.size ?? 0),
  MaxCapacity: record.classUnitCount ? places.limit : -1,
});

function answerTeam(call: Call) {
  const activity = activityOf(call);
  if (!activity) return refusal('No such activity.', 404);
  const found = teamOf(call, call.request.query.get('onlyDirectUser') === 'true');
  const Users = pageOf(call, found).map((user) => ({
    ...{ ID: user.userID, Name: user.userName, Surname: user.userSurname, HasUserGroup: true },
    ...standingOf(call, activity, user),
  }));
  return json({ Users, ...placesIn(call, activity), Meta: metaOf(call, found.length) });
}

function answerAssigning(call: Call) {
  const { world, request } = call;
  const activity = activityOf(call);
  if (!activity) return refusal('No such activity.', 404);
  const ids = Array.isArray(request.body) ? request.body.map(Number) : [];
  const team = teamOf(call, false).filter(({ userID }) => ids.includes(userID));
  if (!ids.length || team.length < ids.length) return refusal('Not of your team.', 400);
  const { UserCount, MaxCapacity } = placesIn(call, activity);
  if (MaxCapacity > 0 && UserCount + ids.length > MaxCapacity)
    return text('Seçilen kişiler için yeterli kontenjan yok.', 409);
  if (team.some((user) => Object.keys(standingOf(call, activity, user)).length))
    return text('Seçilen kişilerden biri eğitime atanamaz.', 409);
  const assigned = world.assigned.get(activity.record.id) ?? new Set();
  world.assigned.set(activity.record.id, assigned);
  for (const id of ids) {
    assigned.add(id);
    const person = world.people.find(({ userID }) => userID === id);
    if (person) enrolmentOf(world, person, activity).state = 'registered';
  }
  return json('OK');
}

/** Whom a course can be requested for. */
export const answerEmployees = ofManager((call) => {
  const found = teamOf(call, call.request.query.get('isManagerRequest') === 'true');
  const users = pageOf(call, found).map(authorRecord);
  return json({ users, meta: metaOf(call, found.length) });
});

export const answerRequest = ofManager(({ world, company, request }) => {
  const id = Number(request.params.id);
  const { userIDs } = (request.body ?? {}) as { userIDs?: number[] };
  if (!findUnit(world, company, ({ course }) => course?.id === id) || !userIDs?.length)
    return json({ isSuccess: false });
  for (const userID of userIDs)
    world.courseRequests.set(userID, new Set([...(world.courseRequests.get(userID) ?? []), id]));
  return json({ isSuccess: true });
});

/** What managers do for their team. */
export const team: Area = (router) => {
  const { get, post } = userRoutes(router);
  get('Activities/GetManagersUsersOfActivity', ofManager(answerTeam));
  post('Activities/ActivityAddParticipantWithManager', ofManager(answerAssigning));
  get('users/GetByUserProperties', onNewServers(answerEmployees));
  post('courses/PostByID/:id', onNewServers(answerRequest));
};
