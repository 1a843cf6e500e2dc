/*
 * Fetches one batch of recommendations for a tab, keyword and direction, and works out whether
 * more can follow. Each record gets its photo addresses before the batch is returned.
 */
import { recommendsTypes, type RecommendsTypes } from '@/core/enumerations';
import { getEncryptedPhotoURL } from '@/core/text';
import type { Batch } from '@/core/ui/usePages';
import { getSuggestionsOther } from '@/net/recommendations';
import type { RecommendationRecord } from '@/net/records';

export interface Question {
  tab: RecommendsTypes;
  search: string;
  sortDirection: 'asc' | 'desc';
}

async function addPhotos(record: RecommendationRecord): Promise<void> {
  const people = record.RecommendedObjectList.map(({ RecommendedUser }) => RecommendedUser);
  // Changes the people inside the record in place, one after another. Entries without a person,
  // such as a missing recommender, are skipped.
  for (const person of [...people, record.Recommender])
    if (person) person.PhotoURL = await getEncryptedPhotoURL(person);
}

export async function loadRecommendations(
  { tab: activeTab, search, sortDirection }: Question,
  offset: number,
  limit: number,
): Promise<Batch<RecommendationRecord>> {
  const isMine = activeTab === recommendsTypes.myRecommends;
  const { Recommendations, meta } = await getSuggestionsOther({
    recommendationSeen: !isMine,
    isMyRecommendations: isMine,
    activeTab,
    limit,
    offset,
    search,
    sortBy: 'recommendedAt',
    sortDirection,
  });
  const { entries: items, received } = Recommendations;
  for (const item of items) await addPhotos(item);
  const total = meta?.total;
  // Without a total only an empty reply ends the list. With one, an offset of 20 and 10 received
  // reach a total of 30, so that batch is the last.
  const isLast = received === 0 || (total !== undefined && offset + received >= total);
  return { items, received, total, isLast };
}
