import { dataOf } from './calls';
import { routeAddQueryParamater } from './query';
import { restApi } from './rest';
import { list, needed, number, readAs, record, title, type RecordOf } from './schema';

const namedChoice = record({ id: needed(number), text: title });
export type NamedChoice = RecordOf<typeof namedChoice>;

const askForChoices = (route: string) => dataOf(readAs(list(namedChoice), restApi.get(route)));

/** The levels of the category tree, from the top down. */
export const getActivityCategoryLevel = () => askForChoices('/System/GetActivityCategoryLevel');

export const getUnitKinds = () => askForChoices('/unitKinds');

const activityCategory = record({ id: needed(number), title });
export type ActivityCategory = RecordOf<typeof activityCategory>;

/** The categories below one, as far as the user may see them; -1 stands above the top level. */
export async function getActivityCategories(UpperId: number): Promise<ActivityCategory[]> {
  const query = { UpperId, getUserRestrictedCategories: true };
  const reply = await readAs(
    record({ activityCategories: list(activityCategory) }),
    restApi.get(routeAddQueryParamater('activityCategories', query)),
  );
  return reply.data.activityCategories;
}
