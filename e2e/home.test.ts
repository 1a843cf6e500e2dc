import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { DevServer } from '../devserver';
import type { Person } from '../devserver/company/people';
import { english } from '../src/l10n/english';
import { drag, flow, seen } from './app';
import { eventually } from './eventually';
import { opens, screenIn } from './screens';
import { addReader, button, signIn } from './signIn';

interface Section {
  title: string;
  data: { title: string; objectType: string }[];
}
const listsOf = ({ world }: DevServer, { companyCode }: Person) =>
  world.objectLists.get(companyCode)!;

/** Scrolls to the end and notes the titles in the order in which they are met. */
async function titlesDownTheScreen(page: Page): Promise<string[]> {
  const met = new Set<string>();
  await page.mouse.move(195, 400);
  for (let still = 0; still < 8;) {
    const before = met.size;
    for (const title of await page.getByRole('heading').allTextContents()) met.add(title);
    still = met.size === before ? still + 1 : 0;
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  return [...met].filter(Boolean);
}

flow('the home screen shows its sections in their order', {}, async ({ page, server }) => {
  const person = addReader(server);
  const lists = listsOf(server, person);
  const titles = (pinned: boolean) =>
    lists.filter((list) => list.pinned === pinned).map(({ title }) => title);
  await signIn(page, person);
  await seen(page.getByRole('heading', { name: english.myUpcomingSessions }));
  assert.deepEqual(await titlesDownTheScreen(page), [
    english.mainPage,
    english.myUpcomingSessions,
    ...titles(true),
    english.myLearningPaths,
    english.continueWhereIStay,
    english.suggestionsPerson,
    ...titles(false),
    english.links,
  ]);
});

const sectionsOf = (page: Page) =>
  page.evaluate(() => {
    const { lists } = window.app.store.getState().objectLists;
    return lists as Section[];
  });

const sectionCalled = (page: Page, title: string) =>
  page.getByRole('heading', { name: title, exact: true }).locator('xpath=../..');

/** Swipes the section's cards until this one is there, and presses it. */
async function press(page: Page, section: string, card: string | RegExp) {
  const cards = sectionCalled(page, section);
  const wanted = cards.getByRole('button', { name: card }).last();
  while (!(await wanted.isVisible())) {
    await cards
      .locator('xpath=./div[last()]')
      .evaluate((strip) => strip.scrollBy(strip.clientWidth, 0));
    await page.waitForTimeout(100);
  }
  await wanted.tap();
}

const hasOpened = (page: Page, count: number) =>
  page.waitForFunction((number) => window.device.opened.length === number, count);

const screensByType: Record<string, string> = {
  ACTIVITY: 'ActivityDetail',
  COLLECTION: 'CollectionDetail',
  COURSE_UNIT: 'UnitDetail',
  LEARNING_PATH: 'LearningPathDetail',
  OBJECT_LIST: 'ListDetail',
  SOCIAL_GROUP: 'SocialgroupContent',
};

flow(
  'each kind of card opens what it stands for',
  { expectedErrors: [/favicon/] },
  async ({ page, server }) => {
    const person = addReader(server);
    const [spotlight] = listsOf(server, person);
    await signIn(page, person);
    await seen(page.getByRole('heading', { name: spotlight!.title }));
    const { data } = (await sectionsOf(page)).find(({ title }) => title === spotlight!.title)!;
    const cardOf = (type: string) => data.find(({ objectType }) => objectType === type)!.title;

    const opensAndReturns = async (screen: string, section: string, card: string | RegExp) => {
      await press(page, section, card);
      await opens(page, screen, String(card));
      // A group is left by its arrow only.
      if (screen === 'SocialgroupContent') await button(page, english.back).last().tap();
      // A screen that is still sliding in doesn't hear the first one.
      while ((await screenIn(page)) !== 'MainScreen') {
        await page.keyboard.press('Escape');
        await page.waitForTimeout(100);
      }
    };
    for (const [type, screen] of Object.entries(screensByType))
      await opensAndReturns(screen, spotlight!.title, new RegExp(cardOf(type)));
    for (const [place, type] of ['LINK', 'PORTAL_CONTENT'].entries()) {
      await press(page, spotlight!.title, new RegExp(cardOf(type)));
      await hasOpened(page, place + 1);
    }
    await opensAndReturns('ObjectListAllItems', spotlight!.title, new RegExp(`^${english.seeAll}`));
    await opensAndReturns('ActivityDetail', english.myUpcomingSessions, /./);
    await opensAndReturns('LearningPathDetail', english.myLearningPaths, /\d\/\d/);
    await opensAndReturns('ActivityDetail', english.continueWhereIStay, /%/);
  },
);

flow(
  'a reload shows the stored home while the servers still think',
  {},
  async ({ page, server }) => {
    const person = addReader(server);
    const [spotlight] = listsOf(server, person);
    await signIn(page, person);
    const heading = page.getByRole('heading', { name: spotlight!.title });
    await seen(heading);

    const asked = () => server.arrived('/*/objectlists').length;
    const before = asked();
    await drag(page, { y: 300 });
    await eventually(() => assert.equal(asked(), before + 2));

    server.disturb({ path: '/*/objectlists', delay: 600_000 });
    await page.reload();
    await seen(heading);
  },
);

flow('right to left, buttons turn the cards', {}, async ({ page, server }) => {
  const person = addReader(server);
  const [list] = listsOf(server, person);
  await signIn(page, person);
  await page.evaluate(() => localStorage.setItem('layoutDirection', 'rtl'));
  await page.reload();
  const section = sectionCalled(page, list!.title);
  await seen(page.getByRole('heading', { name: list!.title }));
  const { data } = (await sectionsOf(page)).find(({ title }) => title === list!.title)!;
  const third = section.getByRole('button', { name: new RegExp(data[2]!.title) });
  await section.getByRole('button', { name: english.forward }).tap();
  await seen(third);
  await section.getByRole('button', { name: english.back }).tap();
  await seen(section.getByRole('button', { name: new RegExp(data[0]!.title) }));
});
