import type { ActivityPage } from '@/core/store/activity';
import { getActivityList } from '@/net/activities';

type Question = Pick<Parameters<typeof getActivityList>, 3 | 4>;

/** As many as a section shows. */
const sectionLength = 10;

/** The beginning of a list. */
export async function getFirstPage(
  list: number,
  { isListId, order }: { isListId?: Question[3]; order?: Question[4] },
): Promise<ActivityPage> {
  const { data } = await getActivityList(list, 0, sectionLength, isListId, order);
  const { activities, meta } = data.activityList;
  return { activities: activities.entries, meta: meta ?? {} };
}
