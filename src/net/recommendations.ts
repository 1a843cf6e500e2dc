import { dataOf, shortVersion2 } from './calls';
import { routeAddQueryParamater } from './query';
import type { RecommendationRecord } from './records';
import { restApi } from './rest';

export interface RecommendationForm {
  recommendationSeen?: boolean;
  isMyRecommendations?: boolean;
  sortBy?: string;
  sortDirection?: string;
  activeTab?: string;
  search?: string;
  limit?: number;
  offset?: number | null;
}

/** What colleagues recommended to the user, or the user to them. */
export const getSuggestionsOther = (form: RecommendationForm) =>
  dataOf(
    restApi.get<{
      Recommendations?: RecommendationRecord[] | null;
      meta?: { total?: number } | null;
    }>(
      routeAddQueryParamater('recommends/UserRecommendations', {
        recommendationSeen: form.recommendationSeen || null,
        isMyRecommendations: form.isMyRecommendations || null,
        // The server's own spelling.
        aActiveTab: form.activeTab || null,
        take: form.limit || null,
        skip: form.offset,
        search: form.search || null,
        sortBy: form.sortBy || null,
        sortDirection: form.sortDirection || null,
      }),
    ),
  );

const removed = 3;

/** Takes back one of the user's own, or hides one that the user got. */
export const removeRecommended = (recommendId: number, isMyRecommendations = false) =>
  dataOf(
    restApi.put<unknown>(
      routeAddQueryParamater('recommends/status', {
        isMyRecommendations: isMyRecommendations || null,
        status: removed,
        recommendID: recommendId,
      }),
    ),
  );

/** Brings nothing when it failed. */
export const multipleRecommendedRemove = (recommendIds: readonly number[]) =>
  dataOf(
    restApi.put<unknown>(
      routeAddQueryParamater('recommends/BulkStatus', {
        status: removed,
        isMyRecommendations: true,
      }),
      recommendIds,
      shortVersion2,
    ),
  ).catch(() => undefined);
