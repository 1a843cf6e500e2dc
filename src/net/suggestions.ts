import { shortVersion2 } from './calls';
import { routeAddQueryParamater } from './query';
import { listedActivity } from './records/activity';
import { objectListItem } from './records/home';
import { restApi } from './rest';
import { always, list, readAs, record, within } from './schema';

/** The activity that the user has come furthest in. */
export const getSuggestionActivity = () =>
  readAs(
    record({ activity: within(listedActivity) }),
    restApi.get('activities/GetMostComplationRatedActivity', shortVersion2),
  );

const similarReply = record({
  objectList: always(record({ objectItems: list(objectListItem) })),
});

/** `recPage` says where the suggestions will be shown. */
export const getActivitySuggestions = (
  referenceID: number,
  objectType: number,
  skip = 0,
  take = 5,
  recPage: string,
) =>
  readAs(
    similarReply,
    restApi.get(
      routeAddQueryParamater('recommends/GetRecommendedSimilarCourses', {
        skip,
        take,
        referenceID,
        objectType,
        platform: 'MOBILE_APP',
        recPage,
      }),
    ),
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
