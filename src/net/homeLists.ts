import type { AxiosResponse } from 'axios';
import { backendVersionIsOld } from '@/core/session/switches';
import { readActivityList } from './activityRecords';
import { version2 } from './calls';
import {
  wholeBanners,
  wholeItems,
  wholeLinks,
  wholeLists,
  wholePath,
  wholePaths,
  wholeSessions,
} from './homeRecords';
import { routeAddQueryParamater } from './query';
import { countOf } from './recordsOf';
import type {
  ActivityListReply,
  LearningPathRecord,
  LearningPathSummary,
  ObjectListRecord,
  ShowcaseAnnouncement,
  UpcomingSessionEntry,
} from './records';
import { restApi } from './rest';

/** Never rejects: the home screen leaves out what couldn't be loaded. */
type HomeReply<T, More> =
  ({ isSuccess: true; data: T } & More) | { isSuccess: false; error: unknown };

const homeReply = <Body, T, More>(
  call: Promise<AxiosResponse<Body>>,
  read: (body: Body) => { data: T } & More,
): Promise<HomeReply<T, More>> =>
  call
    .then(({ data }) => ({ isSuccess: true as const, ...read(data) }))
    .catch((error: unknown) => ({ isSuccess: false, error }));

type Lists = { objectLists?: ObjectListRecord[] | null };

export const getShowcaseAnnouncements = () =>
  homeReply(
    restApi.get<ShowcaseAnnouncement[] | null>(
      'announcements/GetMainPageAnnouncementsForMobile',
      version2,
    ),
    (banners) => ({ data: wholeBanners(banners) }),
  );

export const getPinnedLists = () =>
  homeReply(
    restApi.get<Lists>(
      routeAddQueryParamater('objectlists', { skip: 0, take: 5, pinned: true }),
      version2,
    ),
    ({ objectLists }) => ({ data: wholeLists(objectLists) }),
  );

export const getUnpinnedLists = (skip = 0, take = 10) =>
  homeReply(
    restApi.get<Lists & { meta?: { numberOfPages?: number } | null }>(
      routeAddQueryParamater('objectlists', { skip, take, pinned: false }),
      version2,
    ),
    ({ objectLists, meta }) => ({ data: { objectLists: wholeLists(objectLists), meta } }),
  );

/** Each link comes as the first item of a list of its own. */
export const getLinkList = (skip = 0, take = 12) =>
  homeReply(
    restApi.get<Lists>(routeAddQueryParamater('objectlists/links', { skip, take }), version2),
    ({ objectLists }) => ({ data: wholeLinks(objectLists), received: countOf(objectLists) }),
  );

const listToContinue = 6;
export const getContinueWhereYouLeftOff = (take = 9, skip = 0) =>
  homeReply(
    restApi.get<ActivityListReply>(
      routeAddQueryParamater('activities', { listType: listToContinue, skip, take }),
      version2,
    ),
    (body) => ({ data: readActivityList(body).activityList.activities }),
  );

/** `recPage` says where the suggestions will be shown. */
export const getSpecialSuggestions = (recPage: string, skip = 0, take = 12) =>
  homeReply(
    restApi.get<{ objectList?: Pick<ObjectListRecord, 'id' | 'objectItems'> | null }>(
      routeAddQueryParamater('recommends/GetRecommendedObjects', {
        skip,
        take,
        platform: 'MOBILE_APP',
        recPage,
      }),
    ),
    ({ objectList }) => ({
      data: objectList && { ...objectList, objectItems: wholeItems(objectList.objectItems) },
      received: countOf(objectList?.objectItems),
    }),
  );

/** A page of one list's items, with what the list is called. */
export const getObjectListItemsForSeeAllSmallCards = (
  listId: number,
  skip = 0,
  take = 12,
  pinned?: boolean | null,
  keyword = '',
) => {
  const route = backendVersionIsOld() ? 'objectlists/' : 'ObjectLists/GetListObjects/';
  const query = { objectId: listId, skip, take, pinned, keyword: keyword || null };
  return homeReply(
    restApi.get<{ objectList: ObjectListRecord }>(
      routeAddQueryParamater(route + encodeURIComponent(listId), query),
    ),
    ({ objectList: { id, title, pinned, objectItems } }) => ({
      id,
      title,
      pinned,
      data: wholeItems(objectItems),
      received: countOf(objectItems),
    }),
  );
};

export const getDailySessionsOfUser = () =>
  homeReply(
    restApi.get<UpcomingSessionEntry[] | null>('objectlists/GetDailySessionsOfUser', version2),
    (sessions) => ({ data: wholeSessions(sessions) }),
  );

export const getLearningPaths = (skip = 0, take = 12) =>
  homeReply(
    restApi.get<{
      LearningPaths?: LearningPathSummary[] | null;
      Meta?: { total?: number } | null;
    }>(routeAddQueryParamater('learningpath/list', { skip, take }), version2),
    (body) => ({
      data: { ...body, LearningPaths: wholePaths(body.LearningPaths) },
      received: countOf(body.LearningPaths),
    }),
  );

export const getLearningPath = (learningPathId: number) =>
  homeReply(
    restApi.get<LearningPathRecord>(`learningpath/${encodeURIComponent(learningPathId)}`, version2),
    (path) => ({ data: path && wholePath(path) }),
  );
