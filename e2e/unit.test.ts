/*
 * Follows a unit from the user's side while the test reads and changes the server's world
 * directly. The first flow requests a course and registers for another run that holds the same
 * unit; the second moves the server's clock to see a class begin on an open screen. What the world
 * holds must be set before the screen that shows it is opened.
 */
import assert from 'node:assert/strict';
import dayjs from 'dayjs';
import type { Page } from 'playwright-core';
import { unitsIn } from '../devserver/company/courses/model';
import { enrolmentOf, findActivity } from '../devserver/learning/enrolments';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, open, signIn } from './signIn';

const openUnit = (page: Page, unit: object, activeTab = 0) =>
  open(page, 'UnitDetail', { unit, activeTab, fromActivity: true });

flow(
  'a unit names the courses that hold it, and lets the user into one',
  {},
  async ({ page, server }) => {
    const { world } = server;
    const person = addReader(server);
    const company = world.companyOf(person);
    company.customizations[293] = '0';
    // Three runs hold the same unit. The user is registered for the first, so the other two are
    // left to be offered.
    const runs = [1021, 1022, 1023].map((id) => findActivity(world, company, id)!);
    const [first, second, third] = runs.map(({ record }) => record.title);
    enrolmentOf(world, person, runs[0]!).state = 'registered';

    await signIn(page, person);
    const wanted = unitsIn(findActivity(world, company, 1006)!.content)[0]!.record;
    await openUnit(page, wanted);
    await seen(page.getByText(wanted.course!.title));
    await button(page, english.other).tap();
    await button(page, english.request).tap();
    await seen(page.getByText(english.requestDelivered));
    await button(page, english.ok).tap();
    // The message alone could be shown without effect, so the request is also looked up in the
    // server's world.
    assert.ok(world.courseRequests.get(person.userID)?.has(wanted.course!.id));

    await openUnit(page, unitsIn(runs[0]!.content)[0]!.record);
    await seen(page.getByText(english.unitType!));
    await page.getByText(english.canRegisterOtherCoursesText.part1).tap();
    await seen(page.getByText(first!));
    await seen(page.getByText(third!));

    await button(page, `${english.register}: ${second}`).tap();
    await seen(page.getByText(english.registerCompleted));
    await button(page, english.ok).tap();
    // The registration is checked on the server, and then the app must have moved on to the second
    // run's own screen.
    await eventually(() => assert.equal(enrolmentOf(world, person, runs[1]!).state, 'registered'));
    await seen(page.getByRole('heading', { name: second, exact: true }).last());
    await button(page, english.back).last().tap();
    // Back on the unit, the text has changed from offering other courses to naming those the user
    // is registered for.
    await seen(page.getByText(english.registeredCoursesText.part1));
  },
);

// The clock may go on for so long that the session runs out.
const expectedErrors = [/401/];

flow(
  'a class begins before the eyes of who waits for it',
  { expectedErrors },
  async ({ page, server }) => {
    const { world } = server;
    const person = addReader(server);
    const company = world.companyOf(person);
    const activity = findActivity(world, company, 1003)!;
    const unit = unitsIn(activity.content)[0]!.record;
    await signIn(page, person);
    // The last session is taken, so no later one in the list can keep the "next" label alive after
    // it begins.
    const start = Date.parse(unit.sessions!.at(-1)!.startsOn);
    const minutesBefore = (minutes: number) => server.setClock(new Date(start - minutes * 60_000));

    // People may come a little earlier.
    minutesBefore(5);
    // The app is told a time two seconds before the start, whatever the server's clock says, so
    // the change comes after a short wait and not after five minutes.
    server.disturb({
      path: '/*/system/GetServerTime',
      status: 200,
      reply: dayjs(start - 2000).format('YYYY-MM-DDTHH:mm:ss'),
    });
    await openUnit(page, unit, 1);
    await seen(page.getByText(english.nextSession).first());
    // The server must agree that the class has begun by the time the screen counts down to it. The
    // screen isn't opened again: the label has to change by itself.
    minutesBefore(0);
    await page.getByText(english.nextSession).first().waitFor({ state: 'detached' });
    await seen(page.getByText(english.continuesSession).last());
  },
);
