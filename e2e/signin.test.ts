import assert from 'node:assert/strict';
import { english, englishNewer } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import {
  addReader,
  button,
  enterCompany,
  enterPassword,
  open,
  openPanel,
  openSecondPage,
  signIn,
  signOut,
  tabs,
} from './signIn';
import { readableStorage } from './storage';

flow('three wrong company codes make a newcomer wait', {}, async ({ page }) => {
  await openPanel(page);
  for (const code of ['acme', 'Acme']) {
    await enterCompany(page, code);
    await page.getByRole('button', { name: english.ok, exact: true }).tap();
  }
  await enterCompany(page, 'ACME');
  await seen(page.getByText(`3 ${english.minute}, 0 ${english.second}`));
  await page.keyboard.press('Escape');
  await seen(page.getByText(`2 ${english.minute}, 59 ${english.second}`));
});

flow(
  'the company code, a wrong and the right password lead to the tabs, also tomorrow',
  {},
  async ({ page, server }) => {
    const { userCode, password, companyCode, userID } = addReader(server);
    await openPanel(page);
    await enterCompany(page, companyCode);
    await enterPassword(page, userCode, 'guess');
    await seen(page.getByText(english.wrongLogin));
    await enterPassword(page, userCode, password);
    await page.getByRole('button', { name: english.continue, exact: true }).tap();
    await seen(tabs(page));

    await page.reload();
    await seen(tabs(page));
    assert.deepEqual(
      server.world.logs.accesses.map(({ isLogin }) => isLogin),
      [true, false],
    );
    assert.ok(server.world.devices.get(userID)?.pushID);
  },
);

flow(
  'a token that has run out is renewed once, unseen',
  { expectedErrors: [/401/] },
  async ({ page, server }) => {
    const person = addReader(server);
    await signIn(page, person);
    server.expireTokens({ user: person.userID, service: 'rest' });
    server.disturb({ path: '/*/api/token', delay: 3000, times: 1 });
    server.arrivals = [];
    // Each press is told to the server.
    for (let press = 0; press < 5; press++)
      for (const tab of ['Search', 'Other']) await page.getByTestId(tab).tap();
    await eventually(() => assert.equal(server.world.logs.clicks.length, 10));
    const refused = server.arrivals.filter(({ status }) => status === 401);
    assert.ok(refused.length >= 10, `${refused.length} calls were refused`);
    assert.equal(server.arrived('/*/api/token').length, 1);
    assert.equal(await page.getByText(english.unexpectedError).count(), 0);
  },
);

flow(
  'signing out leaves nothing readable behind, and nothing is readable before',
  {},
  async ({ page, server }) => {
    const person = addReader(server, {
      userName: 'Nilüfer',
      userSurname: 'Karadeniz',
    });
    await signIn(page, person);
    await page.reload();
    await seen(tabs(page));
    const secrets = [...server.world.tokens.keys(), person.password];
    const { servicePassword } = server.world.companies[0]!;
    const during = await readableStorage(page);
    for (const secret of [...secrets, servicePassword]) assert.ok(!during.includes(secret), secret);

    const badge = () => page.evaluate(() => window.device.iconBadge);
    assert.equal(await badge(), 1);
    await signOut(page);
    assert.equal(await badge(), 0);
    const after = await readableStorage(page);
    const { userCode, userName, userSurname, userID } = person;
    for (const trace of [...secrets, userCode, userName, userSurname, String(userID)])
      assert.ok(!after.includes(trace), trace);
    assert.equal(await page.getByText(userName).count(), 0);
    assert.equal(server.world.devices.has(userID), false);

    await page.reload();
    await openPanel(page);
    await seen(page.getByPlaceholder(english.username, { exact: true }));
  },
);

flow('three wrong passwords lead back to the company code', {}, async ({ page, server }) => {
  const { userCode, companyCode } = server.world.addPerson();
  await openPanel(page);
  await enterCompany(page, companyCode);
  for (const guess of ['one', 'two']) {
    await enterPassword(page, userCode, guess);
    await seen(page.getByText(english.wrongLogin));
  }
  await enterPassword(page, userCode, 'three');
  await page.getByRole('button', { name: english.ok, exact: true }).tap();
  await seen(page.getByPlaceholder(english.companyCodePlaceholder));
});

flow(
  'whoever must set a new password comes to no other page, and goes on with it',
  {},
  async ({ page, server }) => {
    const person = addReader(server, { passwordExpired: true, companyCode: 'northwind' });
    const old = person.password;
    const field = (name: string) => page.getByPlaceholder(name, { exact: true });
    const change = async (current: string, wanted: string) => {
      await field(english.validPassword).fill(current);
      await field(english.newPassword).fill(wanted);
      await button(page, english.change).tap();
    };
    await openPanel(page);
    await enterCompany(page, person.companyCode);
    await enterPassword(page, person.userCode, old);
    await seen(field(english.validPassword));
    await page.keyboard.press('Escape');
    await page.goBack();
    // The app goes forward again, which would end a reload that had just begun.
    await page.waitForFunction(() => history.state?.shown);
    await page.reload();
    await seen(field(english.validPassword));
    await page.evaluate(() => history.back());
    assert.equal(await button(page, english.back).count(), 0);
    assert.deepEqual(server.arrived(`/*/api/users/UserID/*`), []);

    await change('guess', 'Yelken2025');
    await seen(page.getByText('The current password is wrong.'));
    await button(page, english.ok).tap();
    await change(old, 'Yelken2025');
    await seen(page.getByText('Your password was changed.'));
    await page.keyboard.press('Escape');
    await page.reload();
    await seen(page.getByRole('heading', { name: english.about }));
    await button(page, english.continue).tap();
    await seen(tabs(page));

    await signOut(page);
    await openPanel(page);
    await enterPassword(page, person.userCode, old);
    await seen(page.getByText(english.wrongLogin));
    await enterPassword(page, person.userCode, 'Yelken2025');
    await seen(page.getByRole('heading', { name: english.about }));
  },
);

flow(
  'who signs out or in on one page of the browser does so on all',
  {},
  async ({ page, server }) => {
    await signIn(page, addReader(server));
    const other = await openSecondPage(page);
    // What somebody chooses isn't taken back by what another page stores.
    await open(page, 'SettingsAppearance', {});
    await page.getByRole('radio', { name: english.darkMode }).tap();
    await other.waitForFunction(() => {
      return window.app.store.getState().settings.theme === 1;
    });
    await other.bringToFront();
    await signOut(other);
    await page.bringToFront();
    const boarding = page.getByRole('heading', { name: english.boardingHeader1 });
    await seen(boarding);

    const next = addReader(server);
    await other.bringToFront();
    await openPanel(other);
    await enterPassword(other, next.userCode, next.password);
    await page.bringToFront();
    await boarding.waitFor({ state: 'detached' });
  },
);

flow(
  'whose session the servers end is told so',
  { expectedErrors: [/500/] },
  async ({ page, server }) => {
    await signIn(page, addReader(server));
    server.disturb({ path: '/*/GetNotifications', status: 500, reply: 'InvalidToken', times: 1 });
    await page.getByRole('button', { name: english.notifications }).first().tap();
    await seen(page.getByText(englishNewer.sessionHasEnded));
    await button(page, english.ok).tap();
    await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
    await page.reload();
    await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
    assert.equal(await page.getByText(englishNewer.sessionHasEnded).count(), 0);
  },
);
