import { searchListType, whereASimilarEducationalSuggestionsIsMade } from '@/core/enumerations';
import { isMlSuggestionsOpen, isSuggestionsOpen } from '@/core/rules/switches';
import type { ObjectListItem } from '@/net/records';
import { getActivitySuggestions, recommendationView } from '@/net/suggestions';

export const areSimilarOpen = (): boolean => isMlSuggestionsOpen() && isSuggestionsOpen();

/** What is like an activity, or like a course; the server learns where it is shown. */
export async function getSimilar(
  id: number,
  place: number,
  take: number,
  isCourse = false,
): Promise<ObjectListItem[]> {
  const page = await whereASimilarEducationalSuggestionsIsMade(place);
  const type = isCourse ? searchListType.unit_detail : searchListType.activity;
  const { data } = await getActivitySuggestions(id, type, 0, take, page);
  const similar = data.objectList.objectItems;
  if (similar.length > 0)
    recommendationView(similar.map(({ recommendationCode }) => recommendationCode)).catch(
      () => undefined,
    );
  return similar;
}
