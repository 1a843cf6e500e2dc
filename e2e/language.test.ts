import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { german } from '../src/l10n/german';
import { flow, seen } from './app';
import { eventually } from './eventually';
import { addReader, open, signIn } from './signIn';

const catalogFile = /\/german-.*\.js/;

function countFetches(page: Page) {
  const fetched: string[] = [];
  page.on('request', (request) => {
    if (catalogFile.test(request.url())) fetched.push(request.url());
  });
  return fetched;
}

flow('a language is there before it is chosen, and from the first frame', {}, async (app) => {
  const { page, server } = app;
  const fetched = countFetches(page);
  await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
  assert.deepEqual(fetched, []);
  await signIn(page, addReader(server));
  await eventually(() => assert.equal(fetched.length, 1), 60_000);

  await page.route(catalogFile, (route) => route.abort());
  await open(page, 'SettingsLanguage', {});
  await page.getByRole('radio', { name: german.german }).tap();
  await seen(page.getByRole('heading', { name: german.mainPage }));
  await page.unroute(catalogFile);

  await page.addInitScript((text) => {
    const frames = { english: 0 };
    Object.assign(globalThis, { frames });
    const look = () => {
      if (document.body?.innerText.includes(text)) frames.english++;
      requestAnimationFrame(look);
    };
    look();
  }, english.socialGroups);
  await page.reload();
  await seen(page.getByRole('heading', { name: german.mainPage }));
  assert.deepEqual(await page.evaluate('frames'), { english: 0 });
  assert.equal(fetched.length, 2);
});

flow(
  'without its file the first page is English until the file is there',
  { locale: 'de-DE', expectedErrors: [/Failed to load resource|ERR_FAILED/] },
  async ({ page }) => {
    await seen(page.getByRole('heading', { name: german.boardingHeader1 }));
    await page.route(catalogFile, (route) => route.abort());
    await page.reload();
    await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
    await page.unroute(catalogFile);
    await seen(page.getByRole('heading', { name: german.boardingHeader1 }));
  },
);
