import { latestOnly } from '@/core/session/latest';
import { store } from '@/core/store';
import {
  setRecommendedActivities,
  setRecommendedList,
  type ActivityPage,
} from '@/core/store/activity';
import { getRecommendedActivities } from '@/net/activities';
import type { ActivityRecord, FeaturedList } from '@/net/records';
import { getFirstPage } from './getFirstPage';

export interface FeaturedSection extends FeaturedList {
  activities: readonly ActivityRecord[];
}

/** The lists that have something to show. */
export const featuredSections = (
  lists: readonly FeaturedList[],
  pages: readonly ActivityPage[],
): FeaturedSection[] =>
  lists
    .map((list, place) => ({ ...list, activities: pages[place]?.activities ?? [] }))
    .filter(({ activities }) => activities.length > 0);

const begin = latestOnly();
const emptyPage: ActivityPage = { activities: [], meta: {} };

/** A list whose beginning can't be had keeps what is known of it. */
export async function loadFeaturedLists(): Promise<object> {
  const isWanted = begin();
  const { activityLists } = (await getRecommendedActivities()).data;
  const known = store.getState().activity;
  const pages: ActivityPage[] = [];
  let failure: { reason: unknown } | undefined;
  for (const { id } of activityLists) {
    if (!isWanted()) return {};
    const place = known.recommendedActivities.findIndex((list) => list.id === id);
    const before = known.recommendedList[place] ?? emptyPage;
    try {
      pages.push(await getFirstPage(id, { isListId: true }));
    } catch (reason) {
      pages.push(before);
      failure = { reason };
    }
  }
  if (!isWanted()) return {};
  store.dispatch(setRecommendedActivities({ activityLists }));
  store.dispatch(setRecommendedList(pages));
  if (failure && featuredSections(activityLists, pages).length === 0) throw failure.reason;
  return {};
}
