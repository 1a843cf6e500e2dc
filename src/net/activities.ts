import dayjs, { type ConfigType as DateInput } from 'dayjs';
import { backendVersionIsOld } from '@/core/rules/switches';
import { dataOf, filled, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import { activityListReply, featuredList } from './records/activity';
import { attachmentRecord } from './records/attachment';
import { bringTo } from './repeats';
import { restApi } from './rest';
import {
  anything,
  flag,
  list,
  needed,
  number,
  or,
  readAs,
  record,
  text,
  title,
  within,
  type RecordOf,
} from './schema';

const askForActivities = (route: string) =>
  readAs(activityListReply, filled(restApi.get(route, version2)));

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

const pendingApproval = record({
  id: needed(number),
  /** One of `pendingApprovalTypes`. */
  approveStatus: or(number, -1),
});
export type PendingApproval = RecordOf<typeof pendingApproval>;

export const getPendingApprovals = () =>
  readAs(
    record({ activities: list(pendingApproval) }),
    restApi.get(
      routeAddQueryParamater(backendVersionIsOld() ? '/activities' : '/activities/GetByExport', {
        export: '',
        take: 50,
        skip: 0,
      }),
    ),
  );

const ownActivityRoute = (activityId: number) =>
  backendVersionIsOld()
    ? `/activities/${encodeURIComponent(activityId)}`
    : routeAddQueryParamater('/activities/GetById', { id: activityId });

/** Brings the activity only when the user is registered to it. */
export const checkRegisteredToActivity = (activityId: number) =>
  askForActivities(ownActivityRoute(activityId));

export const activityCheckRegistered = (activityId: number) =>
  dataOf(checkRegisteredToActivity(activityId));

/** False only when the server says so: progress and downloads are dropped for it. */
export async function checkRegisterToActivity(activityId: number): Promise<boolean> {
  try {
    // The user is registered also to an activity that can't be shown.
    const reply = record({ activityList: needed(within(record({ activity: anything }))) });
    const { data } = await readAs(reply, restApi.get(ownActivityRoute(activityId), version2));
    return Boolean(data.activityList.activity);
  } catch {
    return true;
  }
}

export const getRecommendedActivities = () =>
  readAs(record({ activityLists: list(featuredList) }), restApi.get('/activityLists'));

/** `extraQuery` is a ready-made piece of a query that starts with "&". */
export function getActivity(
  activityId: number,
  registerable: boolean | null = null,
  recommendationID: number | string | null = null,
  extraQuery: string | null = null,
) {
  const route = routeAddQueryParamater(
    backendVersionIsOld() ? 'activities' : 'activities/GetById',
    { id: activityId, registerable, recommendationID },
  );
  return askForActivities(route + (extraQuery ?? ''));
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

const cancelReason = record({ reasonID: needed(number), reasonName: title });
export type CancelReason = RecordOf<typeof cancelReason>;

export const getCancelReasons = () =>
  readAs(
    record({ cancelReasons: list(cancelReason) }),
    restApi.get('/activities/GetCancelReasons'),
  );

export const sendCancel = (activityId: number, reasonID: number, explanation: string) =>
  readAs(
    record({ activityUserCancel: within(record({ isCancelled: flag, message: text })) }),
    restApi.post('/activities/AddUserCancelRequest', { activityId, reasonID, explanation }),
  );

export const deleteRecord = (activityId: number) =>
  bringTo(
    () => restApi.delete(`/activities/${encodeURIComponent(activityId)}`),
    async () => !(await checkRegisterToActivity(activityId)),
  );

const registrationReply = record({
  isSuccess: flag,
  /**
   * The id of the activity that the user is now registered to. "0" (and "-1" without success)
   * means that an administrator has to approve first.
   */
  message: or(text, ''),
});
export type RegistrationReply = RecordOf<typeof registrationReply>;

export function registerToActivity(
  activityId: number,
  recommendationID: number | string | null = null,
  reset: boolean | null = null,
) {
  const query = { recommendationID, reset };
  const route = `/activities/${encodeURIComponent(activityId)}`;
  return readAs(
    registrationReply,
    backendVersionIsOld()
      ? restApi.put(routeAddQueryParamater('/activities', { id: activityId, ...query }), {})
      : restApi.put(routeAddQueryParamater(route, query)),
  );
}

export const getActivityResources = (activityID: number) =>
  readAs(
    record({ attachments: list(attachmentRecord) }),
    restApi.get(
      routeAddQueryParamater('/activities/GetActivityResources', {
        activityID,
        skip: 0,
        take: 100,
      }),
      version2,
    ),
  );

const criterion = record({
  Text: title,
  /** How far the user has come, as text. */
  Ratio: or(text, ''),
  /** Met. */
  Status: flag,
});
export type Criterion = RecordOf<typeof criterion>;

const completionRules = record({
  CompletionPart: list(criterion),
  SuccessionPart: list(criterion),
});
export type CompletionRules = RecordOf<typeof completionRules>;

/** What the user must do for the activity to count as completed and successful. */
export const getCompleteAndSuccessRules = (activityID: number): Promise<CompletionRules> =>
  dataOf(
    readAs(
      completionRules,
      restApi.get(
        routeAddQueryParamater('/Activities/GetUserActivityState', { activityID }),
        version2,
      ),
    ),
  );
