import { useEffect, useState } from 'react';
import { useLanguage } from '@/core/language';
import { getCompletedUsers } from '@/net/participants';

/** In words: only the first ten have a text of their own. */
export function useFinishingPlace(activityId: number): string | undefined {
  const { successfullCompleteCourse: texts, successfullCompleteCourseMore } = useLanguage();
  const [place, setPlace] = useState<number | null>();
  useEffect(() => {
    let isOver = false;
    getCompletedUsers(activityId).then(
      ({ FinishingOrder }) => !isOver && setPlace(FinishingOrder),
      () => undefined,
    );
    return () => {
      isOver = true;
    };
  }, [activityId]);
  if (place == null) return undefined;
  return place > 10 ? successfullCompleteCourseMore : (texts[place as keyof typeof texts] ?? '');
}
