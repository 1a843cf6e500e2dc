import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { startDevServer } from '../devserver';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, enterCompany, enterPassword, openPanel, tabs } from './signIn';

const companyCode = 'borvique';
const ownSignIn = 'Sign in with your Borvique account';
const companyPage = (page: Page) => page.frameLocator('iframe[src*="saml2"]');

async function openWays(page: Page) {
  await openPanel(page);
  await enterCompany(page, companyCode);
  await seen(page.getByText(english.androidIconChange));
  await button(page, english.ok).tap();
  await seen(button(page, ownSignIn));
}

async function signInAtCompany(page: Page, account: string, password: string) {
  await companyPage(page).getByPlaceholder('Account').fill(account);
  await companyPage(page).getByPlaceholder('Password').fill(password);
  await companyPage(page).getByRole('button', { name: 'Sign in' }).tap();
}

flow("the company's own page signs in, under its icon", {}, async ({ page, server }) => {
  const { userID, userCode, password } = addReader(server, { companyCode });
  await openWays(page);
  assert.equal(await page.evaluate(() => window.device.launcherIcon), companyCode);
  await button(page, ownSignIn).tap();
  await signInAtCompany(page, userCode, 'guess');
  await companyPage(page).getByText('The account or the password is wrong.').waitFor();
  await button(page, english.return).tap();
  await button(page, ownSignIn).tap();
  await signInAtCompany(page, userCode, password);
  await button(page, english.continue).tap();
  await seen(tabs(page));
  await eventually(() => assert.ok(server.world.devices.get(userID)?.mobileUUID));
  await page.reload();
  await seen(tabs(page));
});

flow(
  "where the company's page is down, the password leads in",
  { expectedErrors: [/ERR_EMPTY_RESPONSE/] },
  async ({ page, server }) => {
    const { userCode, password } = addReader(server, { companyCode });
    server.disturb({ path: '/*/aspx/*', noAnswer: true });
    await openWays(page);
    await button(page, ownSignIn).tap();
    await seen(page.getByText(english.samlConnectionError));
    await button(page, english.ok).tap();
    await button(page, 'Use a user name and password').tap();
    await enterPassword(page, userCode, password);
    await button(page, english.continue).tap();
    await seen(tabs(page));
  },
);

flow("nobody is signed in by another host's end page", {}, async ({ page }) => {
  const other = await startDevServer();
  try {
    const { token } = await (
      await fetch(`${other.url}/__dev/link`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ user: 'noor.vermeer' }),
      })
    ).json();
    const end = `${other.url}/${companyCode}/aspx/saml2/login_saml.aspx?ticket=${encodeURIComponent(token)}`;
    await openWays(page);
    await button(page, ownSignIn).tap();
    await companyPage(page)
      .getByPlaceholder('Account')
      .evaluate((_, address) => location.assign(address), end);
    // What it says stays a page like any other.
    await companyPage(page).getByText('noor.vermeer').waitFor();
    assert.deepEqual(other.world.logs.accesses, []);
    await button(page, english.return).tap();
    await seen(button(page, ownSignIn));
  } finally {
    await other.close();
  }
});
