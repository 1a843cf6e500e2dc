import { backendVersionIsOld } from '@/core/rules/switches';
import { succeeded } from './answers';
import { dataOf } from './calls';
import { routeAddQueryParamater } from './query';
import { authorRecord } from './records/comment';
import { pageMeta } from './records/pageMeta';
import { makeOnce } from './repeats';
import { restApi } from './rest';
import { list, readAs, record, within } from './schema';
import { getUnitDetail } from './units';

const usersReply = record({ users: list(authorRecord), meta: within(pageMeta) });

/** The people that a manager can request a course for. */
export function requestForEmployeesSearch(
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
  return dataOf(readAs(usersReply, restApi.get(routeAddQueryParamater(route, query))));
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

/** The servers no longer offer a course that was asked for. */
async function wasRequested(courseId: number): Promise<true | undefined> {
  const unit = await getUnitDetail(0, courseId);
  return unit?.course?.canRequestCourse === false || undefined;
}

export const requestForYourself = (courseId: number) =>
  makeOnce<unknown>(
    ['courses', courseId],
    // The servers want this very word.
    () => succeeded(restApi.post(ownRoute(courseId), { explanation: 'aciklama' })),
    () => wasRequested(courseId),
  );
