import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import type { Person } from '../devserver/company/people';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import type { App } from './app';
import { addReader, open, signIn } from './signIn';

export const openActivity = (page: Page, activityId: number) =>
  open(page, 'ActivityDetail', { activityId });

/** Makes somebody take part in an activity of their company. */
export function enrol({ world }: DevServer, person: Person, id: number) {
  const activity = findActivity(world, world.companyOf(person), id)!;
  const enrolment = enrolmentOf(world, person, activity);
  enrolment.state = 'registered';
  return { activity, enrolment };
}

/** Signs in somebody who takes part in an activity, and opens it. */
export async function enter({ page, server }: App, id: number, fields: Partial<Person> = {}) {
  const person = addReader(server, fields);
  const { activity } = enrol(server, person, id);
  await signIn(page, person);
  await openActivity(page, id);
  return activity;
}
