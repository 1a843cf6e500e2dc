import assert from 'node:assert/strict';
import { arabic } from '../src/l10n/arabic';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enterCompany, enterPassword, openPanel, tabs } from './signIn';

flow("an Arabic user's layout turns, and turns back for the next", {}, async ({ page, server }) => {
  const { companyCode, userCode, password } = server.world.findPerson('layla.haddad');
  await openPanel(page);
  await enterCompany(page, companyCode);
  await enterPassword(page, userCode, password);
  await page.getByRole('button', { name: arabic.continue, exact: true }).tap();
  await seen(tabs(page));
  const place = async (tab: string) => (await page.getByTestId(tab).boundingBox())?.x ?? 0;
  assert.ok((await place('MainScreen')) > (await place('Other')));

  await page.getByTestId('Other').tap();
  await page.getByRole('button', { name: arabic.logout, exact: true }).tap();
  await page.getByRole('button', { name: arabic.yes, exact: true }).tap();
  await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
  assert.equal(await page.evaluate(() => document.documentElement.dir), 'ltr');
});
