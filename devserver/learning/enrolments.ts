import type { UnitRecord } from '../../src/net/records';
import type { Company } from '../company/companies';
import { unitsIn, type Activity, type Progress, type Unit } from '../company/courses/model';
import type { Attempt } from '../exams/attempts';
import type { Person } from '../company/people';
import type { World } from '../world';

/** How somebody stands to an activity. */
export interface Enrolment {
  state: Activity['atStart'];
  /** By the unit's `id`. */
  progress: Map<number, Progress>;
  /** Every attempt at an exam since the servers started, oldest first, by the unit's `id`. */
  attempts: Map<number, Attempt[]>;
}

export const findActivity = (world: World, company: Company, id: unknown): Activity | undefined =>
  world.activities.get(company.code)?.find(({ record }) => record.id === Number(id)) ??
  world.academy.get(company.code)?.find(({ activity }) => activity.record.id === Number(id))
    ?.activity;

export function findUnit(
  world: World,
  company: Company,
  isMeant: (unit: UnitRecord) => boolean,
): { activity: Activity; unit: Unit } | undefined {
  for (const activity of world.activities.get(company.code) ?? []) {
    const unit = unitsIn(activity.content).find(({ record }) => isMeant(record));
    if (unit) return { activity, unit };
  }
  return undefined;
}

/** The person's own, to read and to change. */
export function enrolmentOf(
  { enrolments }: World,
  { userID, isNewHere }: Person,
  { record, content, atStart }: Activity,
): Enrolment {
  const key = `${userID}/${record.id}`;
  const known = enrolments.get(key);
  if (known) return known;
  const reached = unitsIn(content).flatMap((unit): [number, Progress][] =>
    unit.atStart && !isNewHere ? [[unit.record.id, structuredClone(unit.atStart)]] : [],
  );
  const fresh: Enrolment = {
    state: isNewHere ? 'none' : atStart,
    progress: new Map(reached),
    attempts: new Map(),
  };
  enrolments.set(key, fresh);
  return fresh;
}

/** 0 for who has begun and left, 1 for participants, 2 for who waits; others have none. */
export function statusIn(
  { world, person }: { world: World; person: Person },
  activity: Activity,
): number | undefined {
  const { state, progress } = enrolmentOf(world, person, activity);
  if (state !== 'none') return state === 'registered' ? 1 : 2;
  return progress.size ? 0 : undefined;
}
