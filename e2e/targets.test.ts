/*
 * Checks that each way into the app from outside ends on the right screen: portal links on cards,
 * pushes, sign-in links and a waiting survey. The tables pair a target with the name of its
 * screen, and the flows walk through them, with `opens` checking the arrival. Between targets
 * `goHome` brings the app back to the main screen, so that no arrival is mistaken for the one
 * before.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { push } from './push';
import { opens, screenIn } from './screens';
import { addReader, openLink, signIn, tabs } from './signIn';

/** In the stand-in's company: 1001 has begun, 1007 waits for a registration, 503 is a group that is open to all. */
const course = 3_001_001;

/**
 * Two screens need a tap of their own first; from the others Escape is pressed until the main
 * screen is reached. The loop has no limit of its own, so a screen that ignores the key would hold
 * the flow here.
 */
async function goHome(page: Page) {
  // From there the back key leads nowhere.
  if ((await screenIn(page)) === 'Education') await page.getByTestId('MainScreen').tap();
  // Nor from a group that was opened from outside.
  if ((await screenIn(page)) === 'SocialgroupContent')
    await page.getByRole('button', { name: english.back, exact: true }).last().tap();
  // A screen that is still sliding in doesn't hear the first one.
  while ((await screenIn(page)) !== 'MainScreen') {
    await page.keyboard.press('Escape');
    await page.waitForTimeout(50);
  }
}

/**
 * The paths follow the server's address and the company code in a card's address. Some screens are
 * reached by more than one form, such as an activity by path and by query.
 */
const links: [path: string, screen: string][] = [
  ['main/activity/1001', 'ActivityDetail'],
  ['main?activity=1007', 'ActivityDetail'],
  [`main?course=${course}`, 'UnitDetail'],
  ['main/polls', 'SurveyList'],
  ['main/social-groups', 'Shared'],
  ['main/social-groups/group/503', 'SocialgroupContent'],
  ['main/courses', 'Education'],
  ['main/catalog?objectId=101', 'ObjectListAllItems'],
  ['main/catalog?cl=[3,5]&l=[1]', 'Search'],
  ['main/learning-path', 'ObjectListAllItems'],
  ['main/learning-path-detail/403', 'LearningPathDetail'],
];

// A list that is seen again loads anew, and the servers don't know this one.
const expectedErrors = [/GetListObjects\/1\?/];

flow('links of the portal open their screens', { expectedErrors }, async ({ page, server }) => {
  const person = addReader(server);
  const title = 'Links';
  // Each link becomes a card. The full stop in the title keeps `Link 1.` from also matching `Link
  // 10.` and `Link 11.`, as names are matched by part.
  const objectItems = links.map(([path], index) => ({
    ...{ id: index + 1, objectID: index + 1, referenceID: index + 1, objectType: 'LINK' },
    ...{ title: `Link ${index + 1}.`, url: `${server.url}/${person.companyCode}/${path}` },
  }));
  const objectLists = [{ id: 1, title, pinned: true, objectItems }];
  // The reply takes the place of the server's own lists, so it must be set before the sign-in
  // loads them.
  server.disturb({ path: '/*/objectlists', status: 200, reply: { objectLists } });
  await signIn(page, person);

  const section = page.getByRole('heading', { name: title, exact: true }).first();
  await seen(section);
  const cards = section.locator('xpath=../..');
  for (const [index, [path, screen]] of links.entries()) {
    const card = cards.getByRole('button', { name: `Link ${index + 1}.` });
    // Cards beyond the edge of the strip may not be there to tap, so it is moved on by 200 pixels
    // at a time until the wanted one shows.
    while (!(await card.isVisible()))
      await cards.locator('xpath=./div[last()]').evaluate((strip) => strip.scrollBy(200, 0));
    await card.tap();
    await opens(page, screen, path);
    await goHome(page);
  }
});

const pushes: [push: object, screen: string][] = [
  [{ pushType: 0, activityID: 1001 }, 'ActivityDetail'],
  [{ pushType: 7, groupID: 503, groupTitle: 'Hikers', objectID: 5 }, 'SocialgroupContent'],
  [{ pushType: 9 }, 'Shared'],
  [{ pushType: 11, surveyID: 7001 }, 'SurveyDetail'],
  [{ pushType: 13, activityID: 1001 }, 'SurveyList'],
  [{ pushType: 17, activityID: 1001 }, 'CommentsMain'],
  [{ pushType: 18, courseID: course }, 'CommentsMain'],
];

flow('pushes open their screens, and so they do from outside', {}, async ({ page, server }) => {
  const person = addReader(server);
  await signIn(page, person);
  // A push can reach the user only after the app has registered its device, which goes on after
  // the sign-in has ended.
  await eventually(() => assert.ok(server.world.devices.get(person.userID)?.pushID));
  for (const [objectInfo, screen] of pushes) {
    await push(server, person.userID, objectInfo);
    await opens(page, screen, objectInfo);
    await goHome(page);
  }
  // The loop above sent the pushes in the order of the table, so the notification at a given place
  // belongs to the push at the same place.
  const told = server.world.notifications.filter(({ userID }) => userID === person.userID);
  for (const [place, [objectInfo, screen]] of pushes.entries()) {
    // Simulates a start by a tap on a notification: the script runs before those of the page, so
    // the app finds the opening push when it loads. `objectInfo` is already text here and is
    // packed into JSON a second time, together with the notification's own number.
    await page.addInitScript(
      ([objectInfo, pushNo]) => {
        const pushNotificationBody = JSON.stringify({ objectInfo, pushNo });
        Object.assign(globalThis, { device: { openingPush: { pushNotificationBody } } });
      },
      [JSON.stringify(objectInfo), told[place]!.pushUniqueID] as const,
    );
    await page.reload();
    await opens(page, screen, objectInfo);
  }
});

flow('a sign-in link leads on behind the first pages', {}, async ({ page, server }) => {
  const person = addReader(server);
  const follow = (target: string) => openLink(page, server, person, target);
  await follow('activityID=1001&tab=comments');
  // Only the first link meets the introductory page; the target has to survive it. The links that
  // follow open their screens directly.
  await page.getByRole('button', { name: english.continue, exact: true }).tap();
  await opens(page, 'CommentsMain', 'the first link');

  const targets = [
    ['activityID=1007', 'ActivityDetail'],
    ['groupID=503', 'SocialgroupContent'],
    [`course=${course}`, 'UnitDetail'],
    ['learningPathID=403', 'LearningPathDetail'],
  ] as const;
  for (const [target, screen] of targets) {
    await follow(target);
    await opens(page, screen, target);
  }
  // A plain start afterwards must show the main screen, so the target of the last link may not
  // linger.
  await page.goto(new URL('/', page.url()).href);
  await seen(tabs(page));
  await opens(page, 'MainScreen', 'the next start');
});

flow('a survey that waits opens before anything else', {}, async ({ page, server }) => {
  const person = addReader(server);
  await signIn(page, person);
  const body = JSON.stringify({ user: person.userID, survey: { surveyID: 7005 } });
  const headers = { 'Content-Type': 'application/json' };
  await fetch(`${server.url}/__dev/survey`, { method: 'POST', headers, body });
  // The tap asks for another tab, yet the survey that was set after the sign-in has to come up
  // instead.
  await page.getByTestId('Education').tap();
  await opens(page, 'SurveyDetail', 'a tab');
});
