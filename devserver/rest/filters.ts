/*
 * Tells the client by which levels, unit kinds and categories it can narrow lists of activities.
 */
import { categoriesOf, categoryLevelsOf, categoryWithId, unitKindsOf } from '../learning/filters';
import { json } from '../replies';
import type { Area } from '../router';
import { userRoutes } from './routes';

/** What lists of activities can be narrowed by. */
export const filters: Area = (router) => {
  const { get } = userRoutes(router);
  get('System/GetActivityCategoryLevel', (call) => json(categoryLevelsOf(call)));
  get('unitKinds', (call) => json(unitKindsOf(call)));
  get('activityCategories', (call) => {
    const upper = Number(call.request.query.get('UpperId'));
    const all = categoriesOf(call);
    // An UpperId of -1 gives the list as categoriesOf returns it, another id what is below that
    // category, and an unknown id an empty list.
    const found = upper === -1 ? all : (categoryWithId(all, upper)?.below ?? []);
    return json({ activityCategories: found.map(({ id, title }) => ({ id, title })) });
  });
};
