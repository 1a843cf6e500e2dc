import { backendVersionIsOld } from '@/core/session/switches';
import { getEncryptedPhotoURL } from '@/core/text';
import { dataOf, outcomeOf, version2, type PageMeta } from './calls';
import { routeAddQueryParamater } from './query';
import type { AuthorRecord } from './records';
import { countOf, isNamed, recordsOf } from './recordsOf';
import { restApi } from './rest';
import type { SentPerson } from './sentPeople';

/** Those who have completed the activity, and the user's place among them. */
export const getCompletedUsers = (activityID: number, skip = 0, take = 50) =>
  dataOf(
    restApi.get<{ FinishingOrder?: number | null }>(
      routeAddQueryParamater('/activities/GetActivityCompletedUsers', { activityID, skip, take }),
      version2,
    ),
  );

/** Those who take part in the activity. */
export async function getRegisteredUsers(activityID: number, skip = 0, take = 10) {
  // The server's own spelling.
  const route = backendVersionIsOld() ? '/users' : '/users/GetActivitiyParticipants';
  const { data } = await restApi.get<{ users?: AuthorRecord[] | null }>(
    routeAddQueryParamater(route, { activityID, skip, take }),
  );
  const users = recordsOf(data.users, ({ id, name, surname }) => isNamed(id, name || surname));
  for (const user of users) user.PhotoURL = await getEncryptedPhotoURL(user);
  return { users, received: countOf(data.users) };
}

/** Somebody of a manager's team. */
export interface ManagedUser extends SentPerson {
  ConflictInfo?: { ConflictLevel?: number } | null;
  HasUserGroup?: boolean | null;
  UserActivityStatus?: number | null;
}

interface Team {
  Users?: ManagedUser[] | null;
  /** How many places of the activity are taken. */
  UserCount?: number;
  /** Negative where there is no limit. */
  MaxCapacity?: number;
  Meta?: PageMeta | null;
}

/** The people of a manager's team, to be added to an activity. */
export const getManagersUsersOfActivity = (
  search = '',
  activityID: number,
  onlyDirectUser: boolean,
  skip: number,
  take: number,
) =>
  outcomeOf(
    restApi.get<Team | null>(
      routeAddQueryParamater('/Activities/GetManagersUsersOfActivity', {
        search,
        activityID,
        onlyDirectUser,
        skip,
        take,
      }),
      version2,
    ),
  );

/** A refusal comes with HTTP 409 and a text for the user. */
export const activityAddParticipantWithManager = (activityID: number, userIds: readonly number[]) =>
  outcomeOf(
    restApi.post<string>(
      routeAddQueryParamater('/Activities/ActivityAddParticipantWithManager', { activityID }),
      [...userIds],
      version2,
    ),
  );
