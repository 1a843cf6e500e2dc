/*
 * Lists, removes, searches for and sends recommendations through the REST service. Reading goes
 * through record schemas, so callers get shaped data and not the raw reply. The list is also used
 * by the sending: findRecipients reads the user's own latest recommendations to tell whom an
 * earlier attempt has already reached.
 */
import { getEncryptedPhotoURL } from '@/core/text';
import { succeeded } from './answers';
import { dataOf, shortVersion2 } from './calls';
import { asFailure } from './failure';
import { routeAddQueryParamater } from './query';
import { pageMeta } from './records/pageMeta';
import { recommendation } from './records/recommendation';
import { makeOnceForEach, mayBeSince, orGone } from './repeats';
import { restApi } from './rest';
import {
  list,
  needed,
  number,
  or,
  page,
  readAs,
  record,
  text,
  title,
  within,
  type RecordOf,
} from './schema';

export interface RecommendationForm {
  recommendationSeen?: boolean;
  isMyRecommendations?: boolean;
  sortBy?: string;
  sortDirection?: string;
  activeTab?: string;
  search?: string;
  limit?: number;
  /**
   * Passed on as it is, so an offset of 0 is sent as skip=0. The other fields turn into null when
   * they are false, 0 or empty, and null parameters are left out of the address.
   */
  offset?: number | null;
}

const recommendations = record({
  Recommendations: page(recommendation),
  meta: within(record({ total: number })),
});

/** What colleagues recommended to the user, or the user to them. */
export const getSuggestionsOther = (form: RecommendationForm) =>
  dataOf(
    readAs(
      recommendations,
      restApi.get(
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
    ),
  );

/**
 * The status that the single and the bulk removal both send.
 */
const removed = 3;

/** Takes back one of the user's own, or hides one that the user got. */
export const removeRecommended = (recommendId: number, isMyRecommendations = false) =>
  orGone(
    restApi.put<unknown>(
      routeAddQueryParamater('recommends/status', {
        isMyRecommendations: isMyRecommendations || null,
        status: removed,
        recommendID: recommendId,
      }),
    ),
  );

/**
 * Removes several of the user's own recommendations with one request. If that is answered with
 * 404, they are removed one after another; a failure there that removeRecommended passes on ends
 * the loop, with the later ones not yet tried.
 */
export async function multipleRecommendedRemove(recommendIds: readonly number[]): Promise<void> {
  const query = { status: removed, isMyRecommendations: true };
  const route = routeAddQueryParamater('recommends/BulkStatus', query);
  try {
    await restApi.put<unknown>(route, recommendIds, shortVersion2);
  } catch (reason) {
    // Other failures go to the caller, since single requests are meant only for the case of a
    // missing entry.
    if (asFailure(reason).response?.status !== 404) throw reason;
    // One that is gone already holds up the others.
    for (const id of recommendIds) await removeRecommended(id, true);
  }
}

/**
 * A missing type reads as 0 and so counts as a group. A missing referenceID also reads as 0, which
 * findRecipients treats as not given.
 */
const target = record({
  id: needed(number),
  /** 1 is a user, anything else a group. */
  type: or(number, 0),
  referenceID: or(number, 0),
  title,
  imageUrl: text,
});
export type RecommendTarget = RecordOf<typeof target>;
const targets = record({ searchResult: list(target), meta: within(pageMeta) });

const userTarget = 1;

/** Users and groups that a course, or a group, can be recommended to. */
export async function recommendSearch(
  keyword: string,
  skip = 0,
  take = 10,
  forGroup: boolean,
  recommendedId: number,
) {
  // The name of the parameter tells the server whether the ID is that of a group or of a course.
  const recommended = forGroup ? 'recommendedGroupID' : 'recommendedCourseID';
  const body = await dataOf(
    readAs(
      targets,
      restApi.get(
        routeAddQueryParamater('recommends', { keyword, skip, take, [recommended]: recommendedId }),
      ),
    ),
  );
  // Replaces the image of users only; groups keep the one from the reply. The addresses are
  // fetched one by one, so the search resolves after the last, and one that rejects makes the
  // whole search reject.
  for (const found of body.searchResult)
    if (found.type === userTarget)
      found.imageUrl = await getEncryptedPhotoURL({ id: found.referenceID });
  return body;
}

/**
 * The ID and type are enough to send to someone; referenceID, if present, serves to recognise them
 * in the list.
 */
type Chosen = Pick<RecommendTarget, 'id' | 'type'> & Partial<RecommendTarget>;

/** Whom the user has recommended it to lately. */
async function findRecipients(recommendedObjectID: number, since: number) {
  // Only the first 50 entries are read, sorted by date with the newest first. A recipient beyond
  // those isn't recognised as reached.
  const form = { isMyRecommendations: true, activeTab: 'myRecommends', limit: 50, offset: 0 };
  const newest = { sortBy: 'recommendedAt', sortDirection: 'desc' };
  const { Recommendations } = await getSuggestionsOther({ ...form, ...newest });
  const recipients = Recommendations.entries
    .filter(({ ObjectID }) => ObjectID === recommendedObjectID)
    .flatMap(({ RecommendedObjectList }) => RecommendedObjectList)
    .filter(({ RecommendedDate }) => mayBeSince(RecommendedDate, since));
  // The result is a test for one chosen target, so the list is fetched once for however many are
  // checked.
  return ({ id, type, referenceID }: Chosen) =>
    recipients.some(({ RecommendedUser, RecommendedSocialGroup }) => {
      // Users and groups are matched by separate fields, so a user 8 isn't taken for a group 8.
      // With referenceID 0 and id 8, the comparison falls back to 8; an absent user or group
      // doesn't match.
      const known = type === userTarget ? RecommendedUser?.id : RecommendedSocialGroup?.ID;
      return known !== undefined && known === (referenceID || id);
    });
}

/** Rejects with the reply when the server did nothing. */
export const recommend = (recommendedObjectID: number, chosen: readonly Chosen[]) =>
  makeOnceForEach(
    ['recommends', recommendedObjectID],
    chosen,
    (targets) =>
      succeeded(
        restApi.post('/recommends', {
          recommendedObjectID,
          objectList: targets.map(({ id, type }) => ({ id, type })),
        }),
      ),
    (since) => findRecipients(recommendedObjectID, since),
  );
