import { getEncryptedPhotoURL } from '@/core/text';
import { dataOf, shortVersion2, succeeded, type PageMeta } from './calls';
import { routeAddQueryParamater } from './query';
import type { RecommendationRecord } from './records';
import { isNamed, recordsOf } from './recordsOf';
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

export interface RecommendTarget {
  id: number;
  /** 1 is a user, anything else a group. */
  type: number;
  referenceID: number;
  title?: string | null;
  imageUrl?: string | null;
}

const userTarget = 1;

/** Users and groups that a course, or a group, can be recommended to. */
export async function recommendSearch(
  keyword: string,
  skip = 0,
  take = 10,
  forGroup: boolean,
  recommendedId: number,
) {
  const recommended = forGroup ? 'recommendedGroupID' : 'recommendedCourseID';
  const body = await dataOf(
    restApi.get<{ searchResult?: RecommendTarget[] | null; meta?: PageMeta | null } | null>(
      routeAddQueryParamater('recommends', { keyword, skip, take, [recommended]: recommendedId }),
    ),
  );
  const searchResult = recordsOf(body?.searchResult, ({ id, title }) => isNamed(id, title));
  for (const target of searchResult)
    if (target.type === userTarget)
      target.imageUrl = await getEncryptedPhotoURL({ id: target.referenceID });
  return { ...body, searchResult };
}

/** Rejects with the reply when the server did nothing. */
export const recommend = (
  recommendedObjectID: number,
  targets: readonly Pick<RecommendTarget, 'id' | 'type'>[],
) =>
  succeeded(
    restApi.post('/recommends', {
      recommendedObjectID,
      objectList: targets.map(({ id, type }) => ({ id, type })),
    }),
  );
