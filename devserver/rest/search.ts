import {
  chosenFrom,
  courseFor,
  inOrder,
  offersFor,
  resultFor,
  searchCategoriesOf,
} from '../learning/catalogue';
import { shelvesOf, type Shelf } from '../company/academy';
import { itemFor } from '../learning/objects';
import { json } from '../replies';
import type { Area } from '../router';
import { pageOf } from './lists';
import { onNewServers, onOldServers, userRoutes, type Call } from './routes';

/** Offered when nothing was found. */
const suggested = [1007, 1009, 1016];

function answerSearch(call: Call) {
  const found = inOrder(call, chosenFrom(call, offersFor(call)));
  const objectItems = suggested.flatMap((id) => itemFor(call, ['ACTIVITY', id], id) ?? []);
  return json({
    catalogSearch: pageOf(call, found).flatMap((offer) => resultFor(call, offer)),
    recommendedObjects: found.length ? null : { objectItems },
    meta: { total: found.length },
  });
}

function answerCourses(call: Call) {
  const courses = offersFor(call).filter(({ type }) => type === 'ACTIVITY');
  const found = inOrder(call, chosenFrom(call, courses));
  const skip = Number(call.request.query.get('skip'));
  return json({
    CatalogCourseSearch: pageOf(call, found).flatMap((offer, index) =>
      courseFor(call, offer, skip + index),
    ),
    Meta: { total: found.length },
  });
}

const withId = (tree: Shelf[], id: number): Shelf | undefined =>
  tree.find((shelf) => shelf.id === id) ?? tree.flatMap(({ below }) => withId(below, id) ?? [])[0];

/** The categories right below one, with how much is in each. */
export function categoriesBelow(call: Call) {
  const upper = Number(call.request.query.get('upperCategory') ?? -1);
  const tree = searchCategoriesOf(call);
  const filled = offersFor(call).map(({ marks }) => marks().Categories);
  return (upper === -1 ? tree : (withId(tree, upper)?.below ?? [])).map(({ id, title, below }) => ({
    ...{ id, title, isSubCategoryExist: below.length > 0 },
    count: filled.filter((categories) => categories?.includes(id)).length,
  }));
}

/** Everything that a company has to learn from. */
export const search: Area = (router) => {
  const { get } = userRoutes(router);

  get('courses', onOldServers(answerSearch));
  get('courses/GetByCatalogFilter', onNewServers(answerSearch));
  get('CatalogCourses', onOldServers(answerCourses));
  get('CatalogCourses/GetByCatalogFilter', onNewServers(answerCourses));

  get('searchresults', (call) => {
    const found = inOrder(call, chosenFrom(call, offersFor(call)));
    const genericSearchResult = pageOf(call, found, 4).map(({ id, title }) => ({ id, title }));
    return json({ genericSearchResult, meta: { totalResult: found.length } });
  });
  get('searchResults/Popular', ({ company }) =>
    json(
      shelvesOf(company)
        .slice(0, 6)
        .map(({ below }) => below[0]!.title),
    ),
  );

  get('CatalogFilters/categories', (call) => json({ categories: categoriesBelow(call) }));
  get('CatalogCourseFilters/categories', (call) =>
    json({
      categories: categoriesBelow(call).map(({ id, title, count, isSubCategoryExist }) => ({
        ...{ id, title, Count: count, lastCategoryLevel: !isSubCategoryExist },
      })),
    }),
  );
};
