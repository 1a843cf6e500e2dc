/*
 * Takes course contents along, opens them from storage and deletes them, in a browser page that
 * talks to the dev server. The flows act through the app's own buttons, then compare storedFiles
 * with the exact list of paths, so a leftover fails a flow as surely as a missing file. The
 * playing and reading flows end in deleteDownload; the others spoil the transfer or the file's
 * name.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enter, openActivity } from './courses';
import { button } from './signIn';
import { download, storedFiles, takeAlong } from './takenAlong';

/**
 * Starts from the opened content. The last back button is tapped because screens beneath may have
 * one too. The first delete button carries a name after a colon, the second, in the confirmation,
 * has the bare word. Storage must end up empty, so a caller may hold only this one download.
 */
async function deleteDownload(page: Page) {
  await button(page, english.back).last().tap();
  await page.getByRole('button', { name: new RegExp(`^${english.delete}: `) }).tap();
  await button(page, english.delete).tap();
  await seen(page.getByText(english.noDownloadedTitle));
  assert.deepEqual(await storedFiles(page), []);
}

flow(
  'a video taken along plays without a network, and goes when it is deleted',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page } = app;
    await enter(app, 1007);
    assert.deepEqual(await takeAlong(page, 1), ['cache/spreadsheet-2007001.mp4']);
    await button(page, english.startNow).tap();
    // A position past one second shows that the video really plays; a page without a video counts
    // as 0 and goes on waiting.
    await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 1);
    await deleteDownload(page);
  },
);

flow(
  'a document taken along is read without a network, and goes when it is deleted',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page } = app;
    await enter(app, 1016);
    assert.deepEqual(await takeAlong(page, 2), ['documents/2016002']);
    await page.getByRole('img', { name: /5S Kontrol Formu/ }).waitFor();
    await deleteDownload(page);
  },
);

flow("a network's sign-in page is not taken along as the document", {}, async (app) => {
  const { page } = app;
  await enter(app, 1016);
  const body = '<!DOCTYPE html><title>Train Wi-Fi</title>';
  // The reply is a success with an HTML body, so only its type or content can tell that it isn't
  // the document.
  await page.route(/\.pdf/, (route) => route.fulfill({ contentType: 'text/html', body }));
  await download(page, 2);
  await seen(page.getByText(english.unexpectedError));
  assert.deepEqual(await storedFiles(page), []);
});

flow('a resource is a file of its own, whatever it is called', {}, async (app) => {
  const { page } = app;
  const { resources } = await enter(app, 1001);
  const evil = { id: 6199, attachmentName: '../x.html', fileType: 'text/html', size: 96 };
  resources.push({ ...evil, fileUrl: 'resources/map.html' });
  // The entry was added to the server's list after the page had loaded it, so the page has to
  // fetch the list again.
  await page.reload();
  await seen(page.getByRole('tablist'));
  await openActivity(page, 1001);
  await page.getByRole('tab', { name: english.other.toUpperCase(), exact: true }).tap();
  await button(page, english.resources).tap();

  // Saved, never run with the app's rights.
  const saved = page.waitForEvent('download');
  await button(page, `${english.download}: ../x.html`).tap();
  // The folder part is dropped and the id goes in before the extension: '../x.html' with id 6199
  // becomes 'x-6199.html'.
  assert.equal((await saved).suggestedFilename(), 'x-6199.html');
  assert.equal(page.context().pages().length, 1);

  const opened = page.context().waitForEvent('page');
  await button(page, `${english.download}: Vardiya Notları.txt`).first().tap();
  const text = (await opened).getByText('Vardiya 1: 07.00-15.00');
  await text.waitFor();
  assert.deepEqual((await storedFiles(page)).sort(), [
    'documents/Vardiya Notları-6103.txt',
    'documents/x-6199.html',
  ]);
});

flow(
  'a download that is cancelled or breaks off leaves nothing behind',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page, server } = app;
    await enter(app, 1007);
    // The slow transfer leaves time to tap cancel. It holds for one request only, so it doesn't
    // reach into the second download.
    server.disturb({ path: '/video/files/*', speed: 100_000, times: 1 });
    await download(page, 1);
    await button(page, english.downloadCancel).tap();
    await page.getByText(english.downloadingContent).waitFor({ state: 'hidden' });

    server.disturb({ path: '/video/files/*', breaksAfter: 100_000 });
    await download(page, 1);
    await seen(page.getByText(english.unexpectedError));
    assert.deepEqual(await storedFiles(page), []);
  },
);
