import { backendVersionIsOld } from '@/core/session/switches';
import { dataOf, succeeded, type PageMeta } from './calls';
import { routeAddQueryParamater } from './query';
import type { AuthorRecord } from './records';
import { recordsOf } from './recordsOf';
import { restApi } from './rest';

/** The people that a manager can request a course for. */
export async function requestForEmployeesSearch(
  courseID: number,
  skip: number,
  take: number,
  keyword = '',
  /** Only those who report to the manager directly. */
  isManagerRequest: boolean,
) {
  const route = backendVersionIsOld() ? '/users' : '/users/GetByUserProperties';
  const who = { courseID, opener: 1, showLowLevels: true, isManagerRequest };
  const query = { ...who, skip, take, keyword: keyword || null };
  const body = await dataOf(
    restApi.get<{ users?: AuthorRecord[] | null; meta?: PageMeta | null } | null>(
      routeAddQueryParamater(route, query),
    ),
  );
  return { ...body, users: recordsOf(body?.users) };
}

const ownRoute = (courseId: number) => `/courses/${encodeURIComponent(courseId)}`;

export const requestForEmployees = (
  courseId: number,
  userIds: readonly number[],
  explanation: string,
) =>
  succeeded(
    restApi.post(
      backendVersionIsOld()
        ? ownRoute(courseId)
        : `/courses/PostByID/${encodeURIComponent(courseId)}`,
      { userIDs: [...userIds], explanation },
    ),
  );

export const requestForYourself = (courseId: number) =>
  // The servers want this very word.
  succeeded(restApi.post(ownRoute(courseId), { explanation: 'aciklama' }));
