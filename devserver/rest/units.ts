import { unitsIn } from '../company/courses/model';
import { resultOf } from '../exams/result';
import { isShownTo } from '../learning/activities';
import { findUnit } from '../learning/enrolments';
import { holderInList, holdersOf, withFacts } from '../learning/holders';
import { unitFor } from '../learning/units';
import { json } from '../replies';
import type { Area } from '../router';
import { isOldServer, refusal, userRoutes } from './routes';
import { answerRequest } from './team';

/** A unit by its id, or by its course alone: then as the first activity has it that shows it. */
export const units: Area = (router) => {
  const { get, post } = userRoutes(router);
  get('units', (call) => {
    const { world, company, request } = call;
    const [id, course] = ['id', 'course'].map((name) => request.query.get(name));
    for (const activity of world.activities.get(company.code) ?? []) {
      const found = unitsIn(activity.content).find(({ record }) =>
        id ? String(record.id) === id : String(record.course?.id) === course,
      );
      if (!found || !isShownTo(call, activity)) continue;
      const unit = unitFor(call, activity, found);
      const content = found.record.course && { activity, unit: found, course: found.record.course };
      return json({ activityList: { unit: content ? withFacts(call, content, unit) : unit } });
    }
    return refusal('No such unit.', 404);
  });

  get('units/:id', (call) => {
    const { world, company, request } = call;
    for (const activity of world.activities.get(company.code) ?? []) {
      const unit = unitsIn(activity.content).find(
        ({ record }) => record.exam && String(record.id) === request.params.id,
      );
      const result = unit && resultOf(call, activity, unit);
      if (result) return json(result);
    }
    return refusal('No such result.', 404);
  });

  get('units/GetUserUnitOtherActivites', (call) => {
    const { registered, canRegister } = holdersOf(call, Number(call.request.query.get('courseID')));
    return json({
      registered: registered.map((activity) => holderInList(call, activity)),
      canRegister: canRegister.map((activity) => holderInList(call, activity)),
    });
  });

  // The user asks for a course; their manager decides.
  post('courses/:id', (call) => {
    const { world, company, person, request } = call;
    // Old servers know no other route for what managers request.
    if (isOldServer(call) && (request.body as { userIDs?: unknown } | undefined)?.userIDs)
      return answerRequest(call);
    const id = Number(request.params.id);
    if (!findUnit(world, company, ({ course }) => course?.id === id))
      return refusal('No such course.', 404);
    const asked = world.courseRequests.get(person.userID) ?? new Set();
    if (asked.has(id)) return json({ isSuccess: false });
    world.courseRequests.set(person.userID, asked.add(id));
    return json({ isSuccess: true });
  });
};
