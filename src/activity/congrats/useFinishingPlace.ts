/*
 * Loads the finishing order for an activity and picks the text that goes with it.
 */
import { useLanguage } from '@/core/language';
import { useLoad } from '@/core/ui/useLoad';
import { getCompletedUsers } from '@/net/participants';

/** In words: only the first ten have a text of their own. */
export function useFinishingPlace(activityId: number): string | undefined {
  const { successfullCompleteCourse: texts, successfullCompleteCourseMore } = useLanguage();
  const { load } = useLoad(() => getCompletedUsers(activityId), activityId);
  const place = load.state === 'ready' ? load.value.FinishingOrder : undefined;
  if (place === undefined) return undefined;
  // Place 10 still looks up its own text and 11 takes the shared one; undefined is kept for a
  // place that isn't known.
  return place > 10 ? successfullCompleteCourseMore : (texts[place as keyof typeof texts] ?? '');
}
