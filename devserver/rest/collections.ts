import { collectionsOf, contentsOf } from '../company/offers';
import { isShownTo } from '../learning/activities';
import { itemFor } from '../learning/objects';
import { unitFor } from '../learning/units';
import { json } from '../replies';
import type { Area } from '../router';
import { matches, pageOf } from './lists';
import { refusal, userRoutes } from './routes';

/** Units out of many activities, put together by the company. */
export const collections: Area = (router) => {
  const { get } = userRoutes(router);

  get('collections', (call) => {
    const id = Number(call.request.query.get('id'));
    const item = itemFor(call, ['COLLECTION', id], id);
    if (!item) return refusal('No such collection.', 404);
    const { title, imageFileName, expectedDuration } = item;
    return json({ collection: { id, title, imageFileName, expectedDuration } });
  });

  get('collectionUnits', (call) => {
    const { world, company, request } = call;
    const id = Number(request.query.get('collectionID'));
    const collection = collectionsOf(company).find((known) => known.id === id);
    if (!collection) return refusal('No such collection.', 404);
    const found = contentsOf(world.activities.get(company.code) ?? []).filter(
      (content) =>
        collection.holds(content) &&
        isShownTo(call, content.activity) &&
        matches(call, content.course.title),
    );
    const collectionUnits = pageOf(call, found).map(({ activity, unit, course }) => ({
      ...unitFor(call, activity, unit),
      objectID: course.objectID,
    }));
    return json({ collectionUnits, meta: { total: found.length } });
  });
};
