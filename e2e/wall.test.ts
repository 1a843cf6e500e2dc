import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, scrollTo, scrollUntil, seen } from './app';
import { addReader, button, open, signIn } from './signIn';

const openGroup = (page: Page) =>
  open(page, 'SocialgroupContent', { socialgroupId: 501, title: 'Hikers', showThreeDotIcon: true });

// One post's film was taken away.
const expectedErrors = [/video\/V0\)/];

flow('a member reads a wall on and on, likes and follows', { expectedErrors }, async (app) => {
  const { page, server } = app;
  await signIn(page, addReader(server));
  await openGroup(page);
  await page.getByText('@Murat Özdemir').tap();
  await button(page, english.follow).tap();
  await seen(button(page, english.unFollow));
  await page.keyboard.press('Escape');

  const heart = page.getByRole('checkbox', { name: english.likes }).first();
  await heart.tap();
  await seen(page.getByText(`13 ${english.likes}`));

  await scrollTo(page, page.getByText('Zararsız bir yazı.', { exact: true }).first());
  assert.equal(await page.evaluate(() => 'hacked' in globalThis), false);
  assert.equal(await page.locator('iframe[src*="evil"], form, input[name=password]').count(), 0);

  const pages = () => server.arrived('/anadolucam/api/socialgroups/WallPosts').length;
  await scrollUntil(page, () => pages() >= 4);
});

flow('a manager pins a post and deletes it', {}, async ({ page, server }) => {
  const manager = addReader(server);
  const group = server.world.groups.get('anadolucam')!.find(({ id }) => id === 501)!;
  group.standings.set(manager.userID, 'manager');
  const [first, post] = group.posts;
  // They have menus of their own.
  first!.comments = [];
  post!.text = 'Short and new';
  await signIn(page, manager);
  await openGroup(page);
  const openMenu = async (place: number) => {
    await seen(page.getByText('Short and new'));
    await button(page, english.other).nth(place).tap();
  };
  // The first is the group's own.
  await openMenu(2);
  await button(page, english.pinToWall!).tap();
  await seen(page.getByText(english.pinned!).nth(1));
  await openMenu(2);
  await button(page, english.delete).tap();
  await button(page, english.delete).tap();
  await page.getByText('Short and new').waitFor({ state: 'detached' });
  assert.equal(group.posts.includes(post!), false);
});
