import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, openLink, signIn, tabs } from './signIn';

flow('a link signs its user in, once', {}, async ({ page, server }) => {
  const person = server.world.addPerson();
  await openLink(page, server, person);
  await seen(tabs(page));
  assert.equal(new URL(page.url()).search, '');
  await page.reload();
  await eventually(() => assert.ok(server.arrived('/*/api/token').length > 0));
  const checks = server.arrivals.filter(({ body }) => String(body).includes('<CheckSSOToken '));
  assert.equal(checks.length, 1);
});

flow('a link for somebody else first signs the user before out', {}, async ({ page, server }) => {
  const before = addReader(server, { userName: 'Nilüfer' });
  await signIn(page, before);
  const next = addReader(server, { companyCode: 'northwind' });
  await openLink(page, server, next);
  await eventually(() => assert.equal(server.world.devices.has(before.userID), false));
  await page.getByRole('button', { name: english.continue, exact: true }).tap();
  await seen(tabs(page));
  await eventually(() => assert.ok(server.world.devices.get(next.userID)?.pushID));
  const state = await page.evaluate(() => JSON.stringify(window.app.store.getState()));
  assert.ok(!state.includes(before.userName) && !state.includes(before.userCode));
});

flow(
  'a link that is no longer good says so and leaves the ways in',
  {},
  async ({ page, server }) => {
    const person = server.world.addPerson();
    const url = page.url();
    await page.goto(new URL(`/?token=old&companyCode=${person.companyCode}`, url).href);
    await seen(page.getByText(english.unexpectedError));
    await page.getByRole('button', { name: english.ok, exact: true }).tap();
    await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
  },
);

flow(
  'a push that opened the app is followed once the session stands',
  {},
  async ({ page, server }) => {
    const person = addReader(server);
    await signIn(page, person);
    const { pushUniqueID } = server.world.notify({
      userID: person.userID,
      pushType: 2,
      groupName: 'Cam Akademi',
      notificationText: 'Yeni eğitim',
      isSeen: false,
      sentDate: new Date().toISOString(),
    });
    await page.addInitScript((pushNo) => {
      const objectInfo = JSON.stringify({ pushType: 2 });
      const pushNotificationBody = JSON.stringify({ objectInfo, pushNo });
      Object.assign(globalThis, { device: { openingPush: { pushNotificationBody } } });
    }, pushUniqueID);
    server.arrivals = [];
    await page.reload();
    await eventually(() => {
      const paths = server.arrivals.map(({ path }) => path);
      const tap = paths.findIndex((path) => path.endsWith('UpdateClickTime'));
      assert.ok(tap > paths.findIndex((path) => path.endsWith('GetSystemCustomizations')));
      assert.equal(server.arrivals[tap]?.query.pushNotificationID, String(pushUniqueID));
    });
  },
);
