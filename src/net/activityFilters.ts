import { readReply } from './calls';
import { routeAddQueryParamater } from './query';
import { isNamed, recordsOf } from './recordsOf';
import { restApi } from './rest';

export interface NamedChoice {
  id: number;
  text: string;
}

const askForChoices = async (route: string): Promise<NamedChoice[]> => {
  const call = restApi.get<NamedChoice[] | null>(route);
  return (await readReply(call, (list) => recordsOf(list, ({ id, text }) => isNamed(id, text))))
    .data;
};

/** The levels of the category tree, from the top down. */
export const getActivityCategoryLevel = () => askForChoices('/System/GetActivityCategoryLevel');

export const getUnitKinds = () => askForChoices('/unitKinds');

export interface ActivityCategory {
  id: number;
  title: string;
}

/** The categories below one, as far as the user may see them; -1 stands above the top level. */
export async function getActivityCategories(UpperId: number): Promise<ActivityCategory[]> {
  const query = { UpperId, getUserRestrictedCategories: true };
  const { data } = await restApi.get<{ activityCategories?: ActivityCategory[] | null }>(
    routeAddQueryParamater('activityCategories', query),
  );
  return recordsOf(data?.activityCategories, ({ id, title }) => isNamed(id, title));
}
