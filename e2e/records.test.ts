import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, button, open, signIn } from './signIn';

/** Entries that no list should have. */
const junk = [null, 7, 'text', [], {}];
const longWord = 'Arbeitsschutzunterweisungsnachweisverwaltung'.repeat(2);

const item = (id: number, title: string) => ({
  ...{ id, title, referenceID: id, objectType: 'ACTIVITY' },
});
const many = Array.from({ length: 12 }, (_, id) => item(id + 1, `Card ${id + 1}`));
const course = (id: number, title: string) => ({
  unit: { id, unitID: id, unitType: 0, activity: 9001, course: { id, title, contentFormat: 0 } },
});
const activity = {
  ...{ id: 9001, title: 'Half a course', isRegistered: true, startDate: 'soon', endDate: null },
  ...{ surveys: [null], companies: [null], nextUnit: 2 },
  unitordirectories: [
    ...junk,
    { unit: null, directory: null },
    { unit: { id: 1, unitID: 1, unitType: 0, activity: 9001, course: null } },
    course(2, 'First aid'),
    { directory: { title: 'More', unitordirectories: [null, course(3, 'Fire')] } },
  ],
};

function spoil({ disturb }: Pick<DevServer, 'disturb'>) {
  const replies: Record<string, unknown> = {
    'announcements/GetMainPageAnnouncementsForMobile': [
      ...junk,
      {
        bannerUrl: 'x.webp',
        foreword: 'Welcome '.repeat(20),
        body: 'Every word of it '.repeat(40),
      },
    ],
    'objectlists/GetDailySessionsOfUser': [
      ...junk,
      { ActivityID: 9001, UnitID: 2, UnitObjectID: 2, UnitName: 'A day unknown' },
    ],
    'learningpath/list': { LearningPaths: [...junk, { ID: 4, Title: 'Grow' }] },
    objectlists: {
      objectLists: [
        ...junk,
        { id: 1, title: 'Nothing in it', objectItems: junk },
        { id: 2, title: longWord, objectItems: [...junk, ...many] },
      ],
      meta: { numberOfPages: 1 },
    },
    'objectlists/links': { objectLists: [...junk, { id: 3, title: '', objectItems: [null] }] },
    activities: { activityList: { activities: [...junk, activity] } },
    'activities/GetById': { activityList: { activity } },
    'recommends/GetRecommendedObjects': { objectList: { id: 5, objectItems: junk } },
  };
  for (const [path, reply] of Object.entries(replies))
    disturb({ path: `/*/${path}`, status: 200, reply });
}

const headings = (page: Page) => page.getByRole('heading').allTextContents();

flow(
  'entries that hold nothing cost only themselves',
  { expectedErrors: [/x\.webp|favicon|activityID=9001/] },
  async ({ page, server }) => {
    const person = addReader(server);
    spoil({ disturb: (fault) => server.disturb(fault) });
    await signIn(page, person);
    await seen(page.getByText('A day unknown'));
    const shown = await headings(page);
    assert.ok(shown.includes(longWord) && !shown.includes('Nothing in it'), shown.join());
    const more = page.getByRole('button', { name: `${english.seeAll}: ${longWord}` }).first();
    await more.scrollIntoViewIfNeeded();
    const { x, width } = (await more.boundingBox())!;
    assert.ok(x + width <= 390, `"See all" ends at ${x + width}`);

    await page.getByText('A day unknown').tap();
    await seen(page.getByText('Fire', { exact: true }));
    const rows = await page.getByText(/^\d$/).allTextContents();
    assert.deepEqual(rows, ['1', '2']);
    assert.equal(await page.getByText('Invalid Date').count(), 0);
  },
);

flow(
  'a course, long or short, opens at its current unit, and its beginning is still there',
  { expectedErrors: [/activityID=9001/] },
  async ({ page, server }) => {
    const titles = Array.from({ length: 300 }, (_, index) => `Step ${index + 1}`);
    const long = {
      ...{ id: 9001, title: 'Long', isRegistered: true, nextUnit: 250 },
      unitordirectories: titles.map((title, index) => course(index + 1, title)),
    };
    const reply = { activityList: { activity: long } };
    await signIn(page, addReader(server));
    server.disturb({ path: '/*/activities/GetById', status: 200, reply });
    await open(page, 'ActivityDetail', { activityId: 9001 });
    const current = page.locator('[aria-current]', { hasText: 'Step 250' });
    await seen(current);
    const row = await current.boundingBox();
    await page.mouse.move(195, row!.y);
    await page.mouse.wheel(0, -100_000);
    await seen(page.getByText('Step 1', { exact: true }));

    // These fit: nothing ever scrolls.
    const short = { ...long, nextUnit: 4, unitordirectories: long.unitordirectories.slice(0, 4) };
    const shortReply = { activityList: { activity: short } };
    await button(page, english.back).tap();
    server.calm();
    server.disturb({ path: '/*/activities/GetById', status: 200, reply: shortReply });
    await open(page, 'ActivityDetail', { activityId: 9001 });
    await seen(page.locator('[aria-current]', { hasText: 'Step 4' }));
    await seen(page.getByText('Step 1', { exact: true }));
  },
);
