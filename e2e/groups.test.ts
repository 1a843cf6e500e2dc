import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { openApp } from './phone';
import { addReader, button, signIn } from './signIn';

const tab = (page: Page, name: string) =>
  page.getByRole('tab', { name: name.toUpperCase(), exact: true });

async function choose(page: Page, label: string, file: string, mimeType: string) {
  const chooser = page.waitForEvent('filechooser');
  await button(page, label).tap();
  await (
    await chooser
  ).setFiles({ name: file, mimeType, buffer: await readFile('assets/icon.png') });
}

flow('a manager opens a group, lets somebody in, shares a link and ends it', {}, async (app) => {
  const { page, server } = app;
  const lead = addReader(server);
  server.world.addPerson({ managerID: lead.userID });
  await signIn(page, lead);
  await page.getByTestId('Shared').tap();
  await page.getByText(english.createNewGroup).tap();
  await page.getByPlaceholder(english.enterGroupName).fill('Night Shift');
  await choose(page, english.addCoverPicture, 'cover.png', 'image/png');
  await seen(button(page, english.updateCoverPicture));
  await choose(page, english.addProfilePicture, 'icon.png', 'image/png');
  await seen(button(page, english.updateProfilePicture));
  await page.getByRole('radio', { name: english.registeringRequiresApproval }).tap();
  await button(page, english.save).tap();
  await seen(page.getByText('Night Shift'));

  const other = await openApp({ server });
  const colleague = addReader(server, { userName: 'Ada', userSurname: 'Tan' });
  await signIn(other.page, colleague);
  await other.page.getByTestId('Shared').tap();
  await tab(other.page, english.allGroups).tap();
  await button(other.page, `${english.join}: Night Shift`).tap();
  await seen(other.page.getByText(english.waitForApproval).last());

  await page.getByText('Night Shift').tap();
  await tab(page, english.members).tap();
  await button(page, `${english.approve}: Ada Tan`).tap();
  await seen(page.getByText('There are 2 members in this group.'));

  await tab(page, english.resources).tap();
  await button(page, english.addResource).tap();
  await choose(page, english.addFile, 'plan.png', 'image/png');
  await seen(page.getByText('plan.png'));
  await button(page, english.addResource).tap();
  await button(page, english.addLink).tap();
  await page.getByPlaceholder('https://...').fill(`${server.url}/anadolucam/links`);
  await button(page, english.add).tap();
  await seen(page.getByText('/anadolucam/links'));

  await tab(other.page, english.myGroups).tap();
  await other.page.getByTestId('MainScreen').tap();
  await other.page.getByTestId('Shared').tap();
  await other.page.getByText('Night Shift').tap();
  await tab(other.page, english.resources).tap();
  await seen(other.page.getByText('plan.png'));
  const opened = other.page.context().waitForEvent('page');
  await other.page.getByRole('link', { name: '/anadolucam/links' }).tap();
  assert.equal((await opened).url(), `${server.url}/anadolucam/links`);
  assert.deepEqual(other.errors, []);
  await other.close();

  await button(page, english.other).last().tap();
  await button(page, english.updateGroup).tap();
  await page.getByPlaceholder(english.enterGroupName).fill('Early Shift');
  await button(page, english.update).tap();
  await seen(page.getByText('Early Shift'));
  await page.getByText('Early Shift').tap();
  await button(page, english.other).last().tap();
  await button(page, english.deleteGroup).tap();
  await button(page, english.yes).tap();
  await seen(page.getByText(english.createNewGroup));
  await page.getByText('Early Shift').waitFor({ state: 'detached' });
});

flow('a long address in the news of a group leaves room for its date', {}, async (app) => {
  const { page, server } = app;
  const group = server.world.groups.get('anadolucam')![0]!;
  const text = `https://portal.example/${'path'.repeat(30)}`;
  group.notifications = [{ id: 1, text, date: '2024-05-06T07:08:00' }];
  await signIn(page, addReader(server));
  await page.getByTestId('Shared').tap();
  await page.getByText(group.title).tap();
  await tab(page, english.notifications).tap();
  const date = (await page.getByText('06 May').boundingBox())!;
  assert.ok(date.x + date.width <= page.viewportSize()!.width);
});
