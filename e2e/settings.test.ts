import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { arabic } from '../src/l10n/arabic';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, button, enterPassword, open, openPanel, signIn, signOut, tabs } from './signIn';

const direction = (page: Page) => page.evaluate(() => document.documentElement.dir);

async function speak(page: Page, name: string) {
  await open(page, 'SettingsLanguage', {});
  await page.getByRole('radio', { name, exact: true }).tap();
}

flow('a chosen language turns the layout, and the look stays', {}, async ({ page, server }) => {
  await signIn(page, addReader(server));
  let starts = 0;
  page.on('load', () => starts++);
  await open(page, 'SettingsAppearance', {});
  await page.getByRole('radio', { name: english.darkMode }).tap();

  await speak(page, 'Deutsch');
  await seen(tabs(page));
  await eventually(() => {
    const last = server.arrived('/*/objectlists').at(-1);
    assert.equal(last?.headers['accept-language'], 'de-DE');
  });
  assert.equal(starts, 0);

  for (const [name, dir] of [
    [arabic.arabic, 'rtl'],
    ['English', 'ltr'],
  ] as const) {
    starts = 0;
    const started = page.waitForEvent('load');
    await speak(page, name);
    await started;
    await seen(tabs(page));
    assert.deepEqual([await direction(page), starts], [dir, 1]);
  }
  await open(page, 'Settings', {});
  await seen(page.getByRole('button', { name: new RegExp(english.darkMode) }));
});

flow('only the new password signs in', {}, async ({ page, server }) => {
  const person = addReader(server);
  const { userCode, password: old } = person;
  await signIn(page, person);
  await open(page, 'Settings', {});
  await button(page, english.changePassword).tap();
  await page.getByPlaceholder(english.validPassword).fill(old);
  await page.getByPlaceholder(english.newPassword).fill('Yepyeni2025!');
  await button(page, english.change).tap();
  await button(page, english.continue).tap();
  await seen(page.getByRole('heading', { name: english.settings }));

  await open(page, 'Home', {});
  await signOut(page);
  await openPanel(page);
  await enterPassword(page, userCode, old);
  await seen(page.getByText(english.wrongLogin));
  await enterPassword(page, userCode, 'Yepyeni2025!');
  await seen(button(page, english.continue));
});
