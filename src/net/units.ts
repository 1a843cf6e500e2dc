import { backendVersionIsOld } from '@/core/session/switches';
import { readActivityList, wholeSessions } from './activityRecords';
import { dataOf, outcomeOf, readReply, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import type { ActivityListReply, SessionRecord } from './records';
import { isNamed, recordsOf } from './recordsOf';
import { restApi } from './rest';

export const askForUnit = async (query: Record<string, number | string | null>) => {
  const route = routeAddQueryParamater('/units', query);
  return readActivityList(await dataOf(restApi.get<ActivityListReply>(route, version2)));
};

/** A unit by its `id`, or with 0 the one of a course outside any activity. */
export const getUnitDetail = async (unitId: number, courseId: number) =>
  (await askForUnit({ id: unitId === 0 ? null : unitId, course: courseId })).activityList.unit;

export const getUnit = (courseId: number, recommendationID: number | string | null = null) =>
  askForUnit({ course: courseId, recommendationID });

/** An activity that holds the same content as another. */
export interface OtherActivity {
  id: number;
  title: string;
  startDate?: string | null;
  endDate?: string | null;
  imageFileName?: string | null;
  completionStatus?: number;
  score?: number | null;
  /** Minutes. */
  activityExpectedDuration?: number | null;
  /** 0 for whoever has begun it and left. */
  activityStatus?: number | null;
  isApprovedActivity?: boolean | number;
  hasInClassUnit?: boolean | number;
  hasVirtualClassUnit?: boolean | number;
}
export interface OtherActivities {
  registered: OtherActivity[];
  canRegister: OtherActivity[];
}

const wholeOthers = (list: OtherActivity[] | null | undefined) =>
  recordsOf(list, ({ id, title }) => isNamed(id, title)).map((activity) => ({
    ...activity,
    title: String(activity.title ?? ''),
  }));

/** The activities that hold a course: those of the user, and those that they may register to. */
export const registeredCourses = (courseID: number) =>
  readReply(
    restApi.get<Partial<OtherActivities> | null>(
      routeAddQueryParamater('/units/GetUserUnitOtherActivites', { courseID }),
      version2,
    ),
    (body): OtherActivities => ({
      registered: wholeOthers(body?.registered),
      canRegister: wholeOthers(body?.canRegister),
    }),
  );

/** Takes the unit's `unitID`. */
export const getSessions = async (unitID: number) => {
  const route = backendVersionIsOld() ? '/sessions' : '/sessions/GetById';
  const body = await dataOf(
    restApi.get<{ sessions?: SessionRecord[] | null }>(
      routeAddQueryParamater(route, { unitID }),
      version2,
    ),
  );
  return { sessions: wholeSessions(body?.sessions) };
};

const checkIn = (query: Record<string, number | string>) =>
  restApi.put<{ Status?: unknown }>(routeAddQueryParamater('/sessions', query));

/** `locationInfo` is "latitude,longitude", or " , " when the place isn't known. */
export const sendCameToSessionPlace = (
  activityID: number,
  unitID: number,
  sessionNo: number,
  locationInfo: string,
) => checkIn({ activityID, unitID, sessionNo, locationInfo });

export const sendCameToSessionPlaceFromQrCode = (
  activityID: number,
  unitID: number,
  sessionNo: number,
  locationInfo: string,
) => checkIn({ activityID, unitID, sessionNo, locationInfo, fromQrCode: 'true' });

/** Tells that the user joins a virtual class now; takes the unit's `id`. */
export const setDateWhenSessionJoin = (unitId: number) =>
  outcomeOf(restApi.post<unknown>(`/sessions/${encodeURIComponent(unitId)}`, {}));
