/*
 * Takes ratings of units in two steps: a POST opens an empty rating and returns its answerID, and
 * a PUT with that id fills in stars and explanation. Ratings are held in world.ratings under that
 * id, each with its owner.
 */
import { findUnit } from '../learning/enrolments';
import { json } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes } from './routes';

/** What somebody thinks of a unit. */
export interface Rating {
  userID: number;
  activityID: number;
  unitID: number;
  /**
   * Missing until the PUT has come.
   */
  stars?: number;
  explanation?: string;
}

export const ratings: Area = (router) => {
  const { post, put } = userRoutes(router);

  post('survey/courseEvaluation', ({ request, world, company, person }) => {
    const { activityID, unitID } = request.body as { activityID: number; unitID: number };
    const found = findUnit(world, company, (unit) => unit.unitID === unitID);
    if (found?.activity.record.id !== activityID) return refusal('No such unit.', 404);
    const answerID = world.nextID();
    world.ratings.set(answerID, { userID: person.userID, activityID, unitID });
    return json({ answerID });
  });

  put('survey/courseEvaluation', ({ request, world, person }) => {
    const { answerID, stars, explanation } = request.body as Rating & { answerID: number };
    const rating = world.ratings.get(answerID);
    // Covers an unknown answerID too, since a missing rating has no userID that could match.
    if (rating?.userID !== person.userID) return refusal('No such answer.', 404);
    // Missing stars count as 0 and fail. So do 6, 3.5 and the text "3", as includes compares
    // strictly.
    if (![1, 2, 3, 4, 5].includes(stars ?? 0)) return refusal('One to five stars.', 400);
    // A later PUT replaces both values; leaving out the explanation clears the earlier one.
    Object.assign(rating, { stars, explanation });
    return json(true);
  });

  router.get('/__dev/ratings', (_, world) => json([...world.ratings.values()]));
};
