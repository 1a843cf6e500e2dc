import type { ActivityRecord } from '../../src/net/records';
import type { Activity } from '../company/courses/model';
import type { Call } from '../rest/routes';
import { activityInList } from './activities';
import { completionDate } from './progress';

/** The person's place among the colleagues who have completed an activity; 0 for who hasn't. */
export function finishersOf(call: Call, activity: Activity) {
  const { world, company } = call;
  const finishers = world.people
    .filter(({ companyCode }) => companyCode === company.code)
    .map((person) => ({ person, date: completionDate({ ...call, person }, activity) }))
    .filter(({ date }) => date !== undefined)
    .sort((one, other) => one.date!.localeCompare(other.date!));
  return { FinishingOrder: finishers.findIndex(({ person }) => person === call.person) + 1 };
}

/** What somebody has begun and is closest to completing. */
export const nearlyDone = (call: Call): ActivityRecord | undefined =>
  (call.world.activities.get(call.company.code) ?? [])
    .map((activity) => activityInList(call, activity))
    .filter(({ isRegistered, completionStatus }) => isRegistered && completionStatus === 2)
    .sort((one, other) => other.completionPercentage! - one.completionPercentage!)[0];
