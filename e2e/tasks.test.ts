/*
 * Hands in a written answer with files and checks that nothing is lost on the way. While the
 * answer is unsent, every way of leaving tried here has to ask first; once sent, it must still be
 * there after a reload.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enter, openActivity } from './courses';
import { button, tabs } from './signIn';

const field = (page: Page) => page.getByPlaceholder(english.taskDescriptionPlaceholder!);

async function openAnswer(page: Page) {
  await button(page, english.startNow).tap();
  await page.getByRole('tab', { name: english.sended!.toUpperCase() }).tap();
}

async function addFile(page: Page, name: string) {
  // The wait begins before the tap, or the chooser could open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, english.addFile).tap();
  await (await chooser).setFiles({ name, mimeType: 'text/plain', buffer: Buffer.from(name) });
}

flow('an answer with two files is handed in, and never lost unasked', {}, async (app) => {
  const { page, server } = app;
  const { record } = await enter(app, 1030, { companyCode: 'northwind' });
  await page.getByText('Safety Walk Report').first().tap();
  await openAnswer(page);
  // Angle brackets and a line break show whether the text comes back as it was typed and not as
  // markup.
  await field(page).fill('Risk: a<b and c>d\nDone!');
  await addFile(page, 'virus.exe');
  await seen(page.getByText('Programs cannot be uploaded.'));
  await button(page, english.ok).tap();
  for (const name of ['one.txt', 'İki & üç.txt']) {
    await addFile(page, name);
    await seen(button(page, `${english.delete}: ${name}`));
  }

  const question = page.getByText(english.TaskSendedAreYouSureModalText!);
  // Each way out is refused in turn, so the next one starts from the same unsent answer.
  const ways = [
    () => page.goBack(),
    () => page.keyboard.press('Escape'),
    () => button(page, english.back).tap(),
    () => page.getByRole('tab', { name: english.comments.toUpperCase() }).tap(),
  ];
  for (const leave of ways) {
    await leave();
    await seen(question);
    await button(page, english.downloadCancel).tap();
    await question.waitFor({ state: 'detached' });
  }
  const closing = page.waitForEvent('dialog');
  // With this option the page runs its unload handlers and isn't closed by force. Dismissing the
  // dialog keeps it open for the steps below.
  await page.close({ runBeforeUnload: true });
  await (await closing).dismiss();

  await button(page, english.send).tap();
  await field(page).waitFor({ state: 'detached' });
  await seen(page.getByText('Risk: a<b and c>d'));
  await page.reload();
  await seen(tabs(page));
  await openActivity(page, record.id);
  await page.getByText('Safety Walk Report').first().tap();
  await openAnswer(page);
  await seen(page.getByText('Risk: a<b and c>d'));
  await seen(button(page, `${english.delete}: one.txt`));
  await seen(button(page, `${english.delete}: İki & üç.txt`));
  // The refused program must not be counted, so two files remain of the three that were chosen.
  assert.equal(server.world.handedIn[0]?.files?.length, 2);
});
