import { language } from '@/core/language';
import type { Batch } from '@/core/ui/usePages';
import { getManagersUsersOfActivity, type ManagedUser } from '@/net/participants';
import { namedPeople, type NamedPerson } from '@/net/sentPeople';
import { readMeta } from '../readMeta';

export type Teammate = ManagedUser & NamedPerson;

/** Of an activity; a `limit` below 0 is none, and isn't shown. */
export interface Places {
  taken: number;
  limit: number;
}

export interface TeamPage extends Batch<Teammate> {
  places: Places;
}

const unlimited: Places = { taken: 0, limit: -1 };

const preventing = 2;

/** Why somebody can't be assigned; nothing when they can. */
export function reasonAgainst(user: ManagedUser): string | undefined {
  const { ConflictInfo, HasUserGroup, UserActivityStatus: status } = user;
  if (ConflictInfo?.ConflictLevel === preventing) return language.courseAssignConflictError;
  if (HasUserGroup === false) return language.courseAssignUnableToViewError;
  if (status === 1 || status === 2) return language.courseAssignAlreadyRegisteredError;
  return status === 0 ? language.courseAssignUserRemovedError : undefined;
}

export const remainingPlaces = ({ taken, limit }: Places, chosen: number): number =>
  limit - taken - chosen;

/** A limit of 0 is shown, but holds nobody back. */
export const isFull = (places: Places, chosen: number): boolean =>
  places.limit > 0 && remainingPlaces(places, chosen) <= 0;

export async function loadTeam(
  activityId: number,
  keyword: string,
  isDirect: boolean,
  skip: number,
  take: number,
): Promise<TeamPage> {
  const reply = await getManagersUsersOfActivity(keyword, activityId, isDirect, skip, take);
  if (!reply.isSuccess) throw reply.error;
  const { Users, UserCount, MaxCapacity, Meta } = reply.data;
  const items = await namedPeople(Users);
  const places = items.length ? { taken: UserCount, limit: MaxCapacity } : unlimited;
  return { items, places, ...readMeta(take, Meta) };
}
