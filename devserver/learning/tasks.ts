import type { UnitRecord } from '../../src/net/records';
import type { UserUnit } from '../../src/net/tasks';
import type { Activity, Unit } from '../company/courses/model';
import type { Call } from '../rest/routes';
import { now } from '../now';
import { enrolmentOf } from './enrolments';

export interface HandedIn extends UserUnit {
  userID: number;
  /** The `id` of the task's unit. */
  unitID: number;
}

/** Judges every task that its user doesn't complete. */
export const evaluator = { id: 901, name: 'Ayşe', surname: 'Korkmaz' };

export const taskFacts = ({ record: activity }: Activity, unit: UnitRecord) => ({
  startDate: unit.unitStartDate ?? activity.startDate,
  endDate: unit.unitEndDate ?? activity.endDate,
  evaluator: unit.task?.completionType === 0 ? evaluator : undefined,
});

/** What somebody has handed in for a task; empty at first. */
export function handedInFor({ world, person }: Call, { record, assignment }: Unit): HandedIn {
  const isMeant = ({ userID, unitID }: HandedIn) =>
    userID === person.userID && unitID === record.id;
  const known = world.handedIn.find(isMeant);
  if (known) return known;
  const fresh: HandedIn = {
    id: world.nextID(),
    userID: person.userID,
    unitID: record.id,
    user: person.userID,
    unit: record.id,
    description: (!person.isNewHere && assignment?.answer) || undefined,
  };
  world.handedIn.push(fresh);
  return fresh;
}

export function setCompletion(call: Call, activity: Activity, unit: Unit, isDone: boolean): void {
  const { progress } = enrolmentOf(call.world, call.person, activity);
  progress.set(unit.record.id, {
    ...progress.get(unit.record.id),
    successStatus: 2,
    completionStatus: isDone ? 1 : 6,
    completedOn: isDone ? now(call.world).toISOString() : undefined,
  });
}
