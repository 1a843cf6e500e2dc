/*
 * Finds the group that a request names and lets a handler answer for it. `inGroup` does the
 * search, and `inGroupWith` adds the check of one right; the routes for members, resources and
 * settings are built on them too. The routes here show a group and its notifications, let people
 * leave and let managers delete.
 */
import type { Group } from '../groups/model';
import { detailOf, rightsIn, standingOf } from '../groups/standing';
import { json, type Reply } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes, type Call } from './routes';

/**
 * Only the text "1" opens the groups; a missing setting leaves them closed.
 */
export const areGroupsOpen = ({ company }: Call) => company.customizations[200] === '1';

/**
 * Gives the stored array itself, so callers that add to it or remove from it change what the world
 * holds.
 */
export const groupsOfCompany = ({ world, company }: Call): Group[] =>
  world.groups.get(company.code) ?? [];

/**
 * Where the id is read by default. Routes that get it in the body pass another reader.
 */
const inAddress = ({ request }: Call): unknown => request.query.get('groupID');

/** Answers for the group that the request names. */
export const inGroup =
  (answer: (call: Call, group: Group) => Reply, readID = inAddress) =>
  (call: Call) => {
    // Comparing as text lets ids from the query and numbers from a body match alike. A missing one
    // becomes "null" and finds nothing.
    const id = String(readID(call));
    const group = groupsOfCompany(call).find((known) => String(known.id) === id);
    return group && areGroupsOpen(call) ? answer(call, group) : refusal('No such group.', 404);
  };

/**
 * Taken from what rightsIn returns, so a misspelt right fails to compile.
 */
type Right = keyof ReturnType<typeof rightsIn>;
/** The same, for those who may. */
export const inGroupWith = (
  right: Right,
  answer: (call: Call, group: Group) => Reply,
  readID = inAddress,
) =>
  inGroup(
    (call, group) =>
      rightsIn(group, call.person)[right]
        ? answer(call, group)
        : refusal('You may not do this in the group.', 403),
    readID,
  );

export const groups: Area = (router) => {
  const { get, put, delete: remove } = userRoutes(router);

  get(
    'socialgroups/group',
    inGroup((call, group) => json(detailOf(call.world, call.company, group, call.person))),
  );

  get(
    'socialgroups/Notifications',
    inGroupWith('canRead', (_, { notifications }) =>
      json(
        notifications.map(({ id, text, date }) => ({ id, NotificationText: text, NewsDate: date })),
      ),
    ),
  );

  // Also declines an invitation.
  put(
    'socialgroups/Leave',
    inGroup(({ person }, group) => {
      // Only "none" is refused, so whoever is still waiting can take the request back here too.
      if (standingOf(group, person) === 'none') return refusal('You are not in the group.', 400);
      group.standings.set(person.userID, 'none');
      return json(true);
    }),
  );

  remove(
    'socialgroups/Delete',
    inGroupWith('isManager', (call, group) => {
      const all = groupsOfCompany(call);
      // The index can't be -1, because inGroup has just found the group in this same array.
      all.splice(all.indexOf(group), 1);
      return json(true);
    }),
  );
};
