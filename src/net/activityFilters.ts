import { dataOf } from './calls';
import { routeAddQueryParamater } from './query';
import { restApi } from './rest';

export interface NamedChoice {
  id: number;
  text: string;
}

/** The levels of the category tree, from the top down. */
export const getActivityCategoryLevel = () =>
  dataOf(restApi.get<NamedChoice[]>('/System/GetActivityCategoryLevel'));

export const getUnitKinds = () => dataOf(restApi.get<NamedChoice[]>('/unitKinds'));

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
  return data.activityCategories ?? [];
}
