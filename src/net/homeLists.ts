/*
 * Loads what the home screen shows and never makes its callers catch. Each call builds a route,
 * sends it through restApi, lets readAs turn the body into a typed record, and hands the promise
 * to homeReply, which picks out the fields to return. Where `received` is returned, it counts the
 * entries that came, since unusable ones are dropped from `data`.
 */
import type { AxiosResponse } from 'axios';
import { backendVersionIsOld } from '@/core/rules/switches';
import { filled, version2 } from './calls';
import { routeAddQueryParamater } from './query';
import { activityListReply } from './records/activity';
import {
  learningPathRecord,
  learningPathSummary,
  objectListItem,
  objectListRecord,
  showcaseAnnouncement,
  upcomingSessionEntry,
} from './records/home';
import { restApi } from './rest';
import {
  always,
  having,
  list,
  needed,
  number,
  or,
  page,
  readAs,
  record,
  text,
  within,
} from './schema';

/** Never rejects: the home screen leaves out what couldn't be loaded. */
type HomeReply<Told> = ({ isSuccess: true } & Told) | { isSuccess: false; error: unknown };

/**
 * The catch stands after the then, so an error thrown by `tell` also becomes isSuccess: false.
 * What `tell` returns is spread last, so a field of its own called isSuccess would win.
 */
const homeReply = <Body, Told>(
  call: Promise<AxiosResponse<Body>>,
  tell: (body: Body) => Told,
): Promise<HomeReply<Told>> =>
  call
    .then(({ data }) => ({ isSuccess: true as const, ...tell(data) }))
    .catch((error: unknown) => ({ isSuccess: false, error }));

/**
 * Calls that need the second version of the interface go through here; those using restApi.get
 * directly are sent without it.
 */
const ask = (route: string) => restApi.get<unknown>(route, version2);

export const getShowcaseAnnouncements = () =>
  homeReply(
    readAs(list(showcaseAnnouncement), ask('announcements/GetMainPageAnnouncementsForMobile')),
    (data) => ({ data }),
  );

/**
 * `always` supplies a meta even when the reply has none, so numberOfPages can be read without a
 * check and is then 0.
 */
const listsReply = record({
  objectLists: list(objectListRecord),
  meta: always(record({ numberOfPages: or(number, 0) })),
});
const askForLists = (query: { skip: number; take: number; pinned: boolean }) =>
  readAs(listsReply, filled(ask(routeAddQueryParamater('objectlists', query))));

export const getPinnedLists = () =>
  homeReply(askForLists({ skip: 0, take: 5, pinned: true }), ({ objectLists }) => ({
    data: objectLists,
  }));

/**
 * `skip` counts lists, not pages: with ten to a page, the second page is getUnpinnedLists(10).
 */
export const getUnpinnedLists = (skip = 0, take = 10) =>
  homeReply(askForLists({ skip, take, pinned: false }), ({ objectLists, meta }) => ({
    data: objectLists,
    numberOfPages: meta.numberOfPages,
  }));

/**
 * Items are read before the lists are judged, so a list whose items were all unusable is dropped
 * like an empty one.
 */
const linksReply = record({
  objectLists: page(having(objectListRecord, ({ objectItems }) => objectItems.length > 0)),
});

/** Each link comes as the first item of a list of its own. */
export const getLinkList = (skip = 0, take = 12) =>
  homeReply(
    readAs(linksReply, filled(ask(routeAddQueryParamater('objectlists/links', { skip, take })))),
    ({ objectLists: { entries, received } }) => ({ data: entries, received }),
  );

const listToContinue = 6;
/**
 * Takes `take` before `skip`, the other way round from the other paged calls here.
 */
export const getContinueWhereYouLeftOff = (take = 9, skip = 0) =>
  homeReply(
    readAs(
      activityListReply,
      ask(routeAddQueryParamater('activities', { listType: listToContinue, skip, take })),
    ),
    ({ activityList }) => ({ data: activityList.activities.entries }),
  );

const suggestionsReply = record({
  objectList: always(record({ id: number, objectItems: page(objectListItem) })),
});

/** `recPage` says where the suggestions will be shown. */
export const getSpecialSuggestions = (recPage: string, skip = 0, take = 12) =>
  homeReply(
    readAs(
      suggestionsReply,
      filled(
        restApi.get(
          routeAddQueryParamater('recommends/GetRecommendedObjects', {
            skip,
            take,
            platform: 'MOBILE_APP',
            recPage,
          }),
        ),
      ),
    ),
    ({ objectList: { id, objectItems } }) => ({
      id,
      data: objectItems.entries,
      received: objectItems.received,
    }),
  );

const listReply = record({
  objectList: needed(
    within(record({ id: number, title: or(text, ''), objectItems: page(objectListItem) })),
  ),
});

/** A page of one list's items, with what the list is called. */
export const getObjectListItemsForSeeAllSmallCards = (
  listId: number,
  skip = 0,
  take = 12,
  pinned?: boolean | null,
  keyword = '',
) => {
  // The two kinds of server differ only in the path; the query is the same, and the id goes into
  // both.
  const route = backendVersionIsOld() ? 'objectlists/' : 'ObjectLists/GetListObjects/';
  // An empty keyword becomes null, which keeps it out of the address.
  const query = { objectId: listId, skip, take, pinned, keyword: keyword || null };
  // The id asked for stands in when the reply names none, so the caller gets one either way.
  return homeReply(
    readAs(
      listReply,
      restApi.get(routeAddQueryParamater(route + encodeURIComponent(listId), query)),
    ),
    ({ objectList: { id = listId, title, objectItems } }) => ({
      id,
      title,
      data: objectItems.entries,
      received: objectItems.received,
    }),
  );
};

export const getDailySessionsOfUser = () =>
  homeReply(
    readAs(list(upcomingSessionEntry), ask('objectlists/GetDailySessionsOfUser')),
    (data) => ({ data }),
  );

/**
 * A reply without Meta is still read; only `total` is then missing.
 */
const pathsReply = record({
  LearningPaths: page(learningPathSummary),
  Meta: always(record({ total: number })),
});

export const getLearningPaths = (skip = 0, take = 12) =>
  homeReply(
    readAs(pathsReply, filled(ask(routeAddQueryParamater('learningpath/list', { skip, take })))),
    ({ LearningPaths: { entries, received }, Meta }) => ({
      data: entries,
      received,
      total: Meta.total,
    }),
  );

export const getLearningPath = (learningPathId: number) =>
  homeReply(
    readAs(learningPathRecord, filled(ask(`learningpath/${encodeURIComponent(learningPathId)}`))),
    (data) => ({ data }),
  );
