import type { Page } from 'playwright-core';
import type { Person } from '../devserver/company/people';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import type { App } from './app';
import { addReader, open, signIn } from './signIn';

export const openActivity = (page: Page, activityId: number) =>
  open(page, 'ActivityDetail', { activityId });

/** Signs in somebody who takes part in an activity, and opens it. */
export async function enter({ page, server }: App, id: number, fields: Partial<Person> = {}) {
  const person = addReader(server, fields);
  const company = server.world.companyOf(person);
  const activity = findActivity(server.world, company, id)!;
  enrolmentOf(server.world, person, activity).state = 'registered';
  await signIn(page, person);
  await openActivity(page, id);
  return activity;
}
