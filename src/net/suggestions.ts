import { wholeActivities } from './activityRecords';
import { readReply, shortVersion2 } from './calls';
import { wholeItems } from './homeRecords';
import { routeAddQueryParamater } from './query';
import type { ActivityRecord, ObjectListItem } from './records';
import { restApi } from './rest';

/** The activity that the user has come furthest in. */
export const getSuggestionActivity = () =>
  readReply(
    restApi.get<{ activity?: ActivityRecord | null }>(
      'activities/GetMostComplationRatedActivity',
      shortVersion2,
    ),
    (body) => ({ activity: body?.activity && wholeActivities([body.activity])[0] }),
  );

/** `recPage` says where the suggestions will be shown. */
export const getActivitySuggestions = (
  referenceID: number,
  objectType: number,
  skip = 0,
  take = 5,
  recPage: string,
) =>
  readReply(
    restApi.get<{ objectList?: { objectItems?: ObjectListItem[] | null } | null }>(
      routeAddQueryParamater('recommends/GetRecommendedSimilarCourses', {
        skip,
        take,
        referenceID,
        objectType,
        platform: 'MOBILE_APP',
        recPage,
      }),
    ),
    (body) => ({ objectList: { objectItems: wholeItems(body?.objectList?.objectItems) } }),
  );

/** Tells that the suggestions with these codes have been seen. */
export const recommendationView = (codes: readonly (string | undefined)[]) =>
  restApi.put('recommends/View', codes);

export interface SuggestionClick {
  platform: 'MOBILE_APP';
  recPage: string;
  recommendID: string | null;
}
export const followToSuggestionClick = (click: SuggestionClick) =>
  restApi.put(routeAddQueryParamater('recommends/Click', { ...click }), null, shortVersion2);
