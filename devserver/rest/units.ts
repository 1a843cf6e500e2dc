import { unitsIn } from '../company/courses/model';
import { isShownTo } from '../learning/activities';
import { unitFor } from '../learning/units';
import { json } from '../replies';
import type { Area } from '../router';
import { refusal, userRoutes } from './routes';

/** A unit by its id, or by its course alone: then as the first activity has it that shows it. */
export const units: Area = (router) => {
  userRoutes(router).get('units', (call) => {
    const { world, company, request } = call;
    const [id, course] = ['id', 'course'].map((name) => request.query.get(name));
    for (const activity of world.activities.get(company.code) ?? []) {
      const found = unitsIn(activity.content).find(({ record }) =>
        id ? String(record.id) === id : String(record.course?.id) === course,
      );
      if (found && isShownTo(call, activity))
        return json({ activityList: { unit: unitFor(call, activity, found) } });
    }
    return refusal('No such unit.', 404);
  });
};
