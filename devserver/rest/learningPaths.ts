/*
 * Lists a company's learning paths a page at a time and serves a single one whole, both built by
 * pathFor for the caller.
 */
import { learningPathsOf } from '../company/offers';
import { pathFor } from '../learning/paths';
import { json } from '../replies';
import type { Area } from '../router';
import { pageOf } from './lists';
import { refusal, userRoutes } from './routes';

export const learningPaths: Area = (router) => {
  const { get } = userRoutes(router);

  get('learningpath/list', (call) => {
    // An id for which pathFor has nothing turns into an empty array, which flatMap drops, so
    // neither the page nor the total counts it.
    const found = learningPathsOf(call.company).flatMap(({ id }) => pathFor(call, id) ?? []);
    const LearningPaths = pageOf(call, found).map(({ Courses: _, ...summary }) => summary);
    return json({ LearningPaths, Meta: { total: found.length } });
  });

  get('learningpath/:id', (call) => {
    const path = pathFor(call, call.request.params.id);
    return path ? json(path) : refusal('No such learning path.', 404);
  });
};
