import dayjs, { type ConfigType as DateInput } from 'dayjs';
import { backendVersionIsOld } from '@/core/session/switches';
import { readActivityList } from './activityRecords';
import { dataOf, readReply, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import type { ActivityListReply, AttachmentRecord, FeaturedList } from './records';
import { isNamed, recordsOf, textOf } from './recordsOf';
import { restApi } from './rest';

const askForActivities = (route: string) =>
  readReply(restApi.get<ActivityListReply>(route, version2), readActivityList);

const dayOf = (date: DateInput) => (date ? dayjs(date).format('YYYY-MM-DD') : null);

/** Takes a list type, or the id of a list when `isListId` says so. */
export const getActivityList = (
  listTypeOrListId: number,
  skip: number,
  take: number,
  isListId = false,
  order?: number | null,
  type?: number | null,
  compulsory?: boolean | null,
  category?: number | null,
  keyword?: string | null,
  startDate?: DateInput,
  endDate?: DateInput,
) =>
  askForActivities(
    routeAddQueryParamater('activities', {
      skip,
      take,
      [isListId ? 'listID' : 'listType']: listTypeOrListId,
      type: type || null,
      compulsory: compulsory || null,
      category: category || null,
      order: !isListId && order != null && order > -1 ? order : null,
      keyword: keyword || null,
      startDate: dayOf(startDate),
      endDate: dayOf(endDate),
    }),
  );

export interface PendingApproval {
  id: number;
  /** One of `pendingApprovalTypes`. */
  approveStatus: number;
}

export const getPendingApprovals = () =>
  readReply(
    restApi.get<{ activities?: PendingApproval[] | null }>(
      routeAddQueryParamater(backendVersionIsOld() ? '/activities' : '/activities/GetByExport', {
        export: '',
        take: 50,
        skip: 0,
      }),
    ),
    (body) => ({ activities: recordsOf(body?.activities) }),
  );

/** Brings the activity only when the user is registered to it. */
export const checkRegisteredToActivity = (activityId: number) =>
  askForActivities(
    backendVersionIsOld()
      ? `/activities/${encodeURIComponent(activityId)}`
      : routeAddQueryParamater('/activities/GetById', { id: activityId }),
  );

export const activityCheckRegistered = (activityId: number) =>
  dataOf(checkRegisteredToActivity(activityId));

/** False only when the server says so: progress and downloads are dropped for it. */
export async function checkRegisterToActivity(activityId: number): Promise<boolean> {
  try {
    return Boolean((await activityCheckRegistered(activityId)).activityList.activity);
  } catch {
    return true;
  }
}

export const getRecommendedActivities = () =>
  readReply(restApi.get<{ activityLists?: FeaturedList[] | null }>('/activityLists'), (body) => ({
    activityLists: recordsOf(body?.activityLists, ({ id, title }) => id && isNamed(id, title)),
  }));

/** `extraQuery` is a ready-made piece of a query that starts with "&". */
export async function getActivity(
  activityId: number,
  registerable: boolean | null = null,
  recommendationID: number | string | null = null,
  extraQuery: string | null = null,
) {
  const route = routeAddQueryParamater(
    backendVersionIsOld() ? 'activities' : 'activities/GetById',
    { id: activityId, registerable, recommendationID },
  );
  const reply = await askForActivities(route + (extraQuery ?? ''));
  if (!reply.data) throw reply;
  return reply;
}

export const objectRoute = (objectId: number, action: string) =>
  `objects/${encodeURIComponent(objectId)}/${action}`;
const react = (objectId: number, action: string) => restApi.put(objectRoute(objectId, action));
export const likeObject = (objectId: number) => react(objectId, 'like');
export const undoLikeObject = (objectId: number) => react(objectId, 'undoLike');

const favouriteRoute = (activityId: number, action: string) =>
  `Objects/ObjectAction/${encodeURIComponent(activityId)}/${action}`;
export const addToListOfFavories = (activityId: number) =>
  restApi.put(favouriteRoute(activityId, 'favorite'), null, version2);
export const removeFromListOfFavories = (activityId: number) =>
  restApi.put(favouriteRoute(activityId, 'undoFavorite'), null, version2);

export interface CancelReason {
  reasonID: number;
  reasonName: string;
}
export const getCancelReasons = () =>
  readReply(
    restApi.get<{ cancelReasons?: CancelReason[] | null }>('/activities/GetCancelReasons'),
    (body) => ({
      cancelReasons: recordsOf(body?.cancelReasons, ({ reasonID, reasonName }) =>
        isNamed(reasonID, reasonName),
      ),
    }),
  );

export const sendCancel = (activityId: number, reasonID: number, explanation: string) =>
  restApi.post<{ activityUserCancel?: { isCancelled: boolean; message: string } | null }>(
    '/activities/AddUserCancelRequest',
    { activityId, reasonID, explanation },
  );

export const deleteRecord = (activityId: number) =>
  restApi.delete(`/activities/${encodeURIComponent(activityId)}`);

export interface RegistrationReply {
  isSuccess: boolean;
  /**
   * The id of the activity that the user is now registered to. "0" (and "-1" without success)
   * means that an administrator has to approve first.
   */
  message: string;
}

export function registerToActivity(
  activityId: number,
  recommendationID: number | string | null = null,
  reset: boolean | null = null,
) {
  const query = { recommendationID, reset };
  if (backendVersionIsOld())
    return restApi.put<RegistrationReply>(
      routeAddQueryParamater('/activities', { id: activityId, ...query }),
      {},
    );
  const route = `/activities/${encodeURIComponent(activityId)}`;
  return restApi.put<RegistrationReply>(routeAddQueryParamater(route, query));
}

export const getActivityResources = (activityID: number) =>
  readReply(
    restApi.get<{ attachments?: AttachmentRecord[] | null }>(
      routeAddQueryParamater('/activities/GetActivityResources', {
        activityID,
        skip: 0,
        take: 100,
      }),
      version2,
    ),
    (body) => ({ attachments: recordsOf(body?.attachments) }),
  );

export interface Criterion {
  Text: string;
  /** How far the user has come, as text. */
  Ratio: string;
  /** Met. */
  Status: boolean;
}
export interface CompletionRules {
  CompletionPart: Criterion[];
  SuccessionPart: Criterion[];
}

const criteriaOf = (list: Criterion[] | null | undefined): Criterion[] =>
  recordsOf(list, ({ Text }) => textOf(Text)).map((criterion) => ({
    ...criterion,
    Ratio: String(criterion.Ratio ?? ''),
  }));

/** What the user must do for the activity to count as completed and successful. */
export const getCompleteAndSuccessRules = async (activityID: number): Promise<CompletionRules> => {
  const body = await dataOf(
    restApi.get<Partial<CompletionRules> | null>(
      routeAddQueryParamater('/Activities/GetUserActivityState', { activityID }),
      version2,
    ),
  );
  return {
    CompletionPart: criteriaOf(body?.CompletionPart),
    SuccessionPart: criteriaOf(body?.SuccessionPart),
  };
};
