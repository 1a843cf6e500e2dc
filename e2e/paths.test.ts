import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, open, signIn } from './signIn';

/** A course's row; its title goes on with what the user has to know about it. */
const course = (page: Page, title: string) =>
  page.getByRole('button', { name: new RegExp(`^${title}`) });
const arrow = (page: Page, title: string) => button(page, `${english.detail}: ${title}`);
const isUnfolded = (page: Page, title: string) =>
  seen(page.getByRole('button', { name: `${english.detail}: ${title}`, expanded: true }));
async function goBack(page: Page, title: string) {
  await seen(page.getByRole('heading', { name: title, exact: true }).last());
  await button(page, english.back).last().tap();
}

flow(
  'a learning path opens the right run, offers dates, registers and stays unfolded',
  {},
  async ({ page, server }) => {
    const { world } = server;
    const person = addReader(server);
    const company = world.companyOf(person);
    const find = (id: number) => findActivity(world, company, id)!;
    const enrolment = (id: number) => enrolmentOf(world, person, find(id));
    const isIn = (id: number) => eventually(() => assert.equal(enrolment(id).state, 'registered'));
    const heights = 'Yüksekte Çalışma';
    const secondDate = find(1022).record.title;
    const fire = find(1013).record.title;
    enrolment(1013).state = 'none';

    await signIn(page, person);
    await open(page, 'LearningPathDetail', { id: 402 });

    // This company registers whoever opens the page of a date.
    await arrow(page, heights).tap();
    await course(page, heights).tap();
    await seen(page.getByText(english.courseModalHeader));
    await page.getByText(secondDate).tap();
    await isIn(1022);
    await goBack(page, secondDate);

    await isUnfolded(page, heights);
    await course(page, heights).tap();
    await goBack(page, secondDate);

    await arrow(page, fire).tap();
    await button(page, english.register.toUpperCase()).tap();
    await isIn(1013);
    await goBack(page, fire);
    await isUnfolded(page, heights);
    await isUnfolded(page, fire);
  },
);
