import { backendVersionIsOld } from '@/core/rules/switches';
import { getEncryptedPhotoURL } from '@/core/text';
import { dataOf, outcomeOf, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import { authorRecord } from './records/comment';
import { pageMeta } from './records/pageMeta';
import { chosenPerson } from './records/people';
import { makeOnceForEach } from './repeats';
import { restApi } from './rest';
import { idOf } from './sentPeople';
import {
  flag,
  having,
  list,
  number,
  or,
  page,
  readAs,
  record,
  within,
  type RecordOf,
} from './schema';

/** Those who have completed the activity, and the user's place among them. */
export const getCompletedUsers = (activityID: number, skip = 0, take = 50) =>
  dataOf(
    readAs(
      record({ FinishingOrder: number }),
      restApi.get(
        routeAddQueryParamater('/activities/GetActivityCompletedUsers', { activityID, skip, take }),
        version2,
      ),
    ),
  );

const participants = record({
  users: page(
    having(authorRecord, ({ name, surname }) => Boolean(name?.trim() || surname?.trim())),
  ),
});

/** Those who take part in the activity. */
export async function getRegisteredUsers(activityID: number, skip = 0, take = 10) {
  // The server's own spelling.
  const route = backendVersionIsOld() ? '/users' : '/users/GetActivitiyParticipants';
  const { data } = await readAs(
    participants,
    restApi.get(routeAddQueryParamater(route, { activityID, skip, take })),
  );
  for (const user of data.users.entries) user.PhotoURL = await getEncryptedPhotoURL(user);
  return data.users;
}

/** Somebody of a manager's team. */
const managedUser = record({
  ...chosenPerson,
  ConflictInfo: within(record({ ConflictLevel: number })),
  HasUserGroup: flag,
  UserActivityStatus: number,
});
export type ManagedUser = RecordOf<typeof managedUser>;

const team = record({
  Users: list(managedUser),
  /** How many places of the activity are taken. */
  UserCount: or(number, 0),
  /** Negative where there is no limit. */
  MaxCapacity: or(number, -1),
  Meta: within(pageMeta),
});

/** The people of a manager's team, to be added to an activity. */
export const getManagersUsersOfActivity = (
  search = '',
  activityID: number,
  onlyDirectUser: boolean,
  skip: number,
  take: number,
) =>
  outcomeOf(
    readAs(
      team,
      restApi.get(
        routeAddQueryParamater('/Activities/GetManagersUsersOfActivity', {
          search,
          activityID,
          onlyDirectUser,
          skip,
          take,
        }),
        version2,
      ),
    ),
  );

const takesPart = 1;

async function findAssigned(activityID: number): Promise<(userId: number) => boolean> {
  const outcome = await getManagersUsersOfActivity('', activityID, false, 0, 5000);
  if (!outcome.isSuccess) throw outcome.error;
  const assigned = outcome.data.Users.filter((user) => user.UserActivityStatus === takesPart);
  const ids = assigned.map(idOf);
  return (userId) => ids.includes(userId);
}

async function assign(activityID: number, userIds: readonly number[]): Promise<{ data: string }> {
  const route = routeAddQueryParamater('/Activities/ActivityAddParticipantWithManager', {
    activityID,
  });
  // Nothing is sent when all of them take part already.
  let reply = { data: 'OK' };
  await makeOnceForEach(
    ['ActivityAddParticipantWithManager', activityID],
    userIds,
    async (targets) => {
      reply = await restApi.post<string>(route, [...targets], version2);
    },
    () => findAssigned(activityID),
  );
  return reply;
}

/** A refusal comes with HTTP 409 and a text for the user. */
export const activityAddParticipantWithManager = (activityID: number, userIds: readonly number[]) =>
  outcomeOf(assign(activityID, userIds));
