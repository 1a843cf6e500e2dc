import { recommendsTypes, type RecommendsTypes } from '@/core/enumerations';
import { getEncryptedPhotoURL } from '@/core/text';
import type { Batch } from '@/core/ui/usePages';
import { getSuggestionsOther } from '@/net/recommendations';
import type { RecommendationRecord } from '@/net/records';
import { countOf, isNamed, isReadable, recordsOf } from '@/net/recordsOf';

export interface Question {
  tab: RecommendsTypes;
  search: string;
  sortDirection: 'asc' | 'desc';
}

type Recommended = Pick<RecommendationRecord, 'Recommender' | 'RecommendedObjectList'>;

async function addPhotos(record: Recommended): Promise<void> {
  const people = record.RecommendedObjectList!.map(({ RecommendedUser }) => RecommendedUser);
  for (const person of [...people, record.Recommender])
    if (person) person.PhotoURL = await getEncryptedPhotoURL(person).catch(() => undefined);
}

export async function loadRecommendations(
  { tab: activeTab, search, sortDirection }: Question,
  offset: number,
  limit: number,
): Promise<Batch<RecommendationRecord>> {
  const isMine = activeTab === recommendsTypes.myRecommends;
  const reply = await getSuggestionsOther({
    recommendationSeen: !isMine,
    isMyRecommendations: isMine,
    activeTab,
    limit,
    offset,
    search,
    sortBy: 'recommendedAt',
    sortDirection,
  });
  const sent = reply?.Recommendations;
  const items = recordsOf(sent, ({ RecommendationID, Name }) => isNamed(RecommendationID, Name));
  for (const item of items) {
    item.RecommendedObjectList = recordsOf(item.RecommendedObjectList, ({ RecommendationID: id }) =>
      isReadable(id),
    );
    await addPhotos(item);
  }
  const received = countOf(sent);
  const total = reply?.meta?.total;
  const isLast = received === 0 || (total !== undefined && offset + received >= total);
  return { items, received, total, isLast };
}
