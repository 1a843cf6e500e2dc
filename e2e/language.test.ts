import assert from 'node:assert/strict';
import { languages } from '../src/core/language/languages';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { addReader, signIn } from './signIn';
import { malay } from './testCatalog';

const catalogFile = /testCatalog-.*\.js/;

flow('a further language is there from the first frame after a reload', {}, async (app) => {
  const { page, server } = app;
  const fetched: string[] = [];
  page.on('request', (request) => {
    if (catalogFile.test(request.url())) fetched.push(request.url());
  });
  await signIn(page, addReader(server));
  assert.deepEqual(fetched, []);

  await page.evaluate((id) => {
    const { store } = (globalThis as unknown as { app: { store: { dispatch(a: object): void } } })
      .app;
    store.dispatch({ type: 'CHANGELANGUAGE', data: id });
  }, languages.malay.id);
  await page.addInitScript((text) => {
    const frames = { english: 0 };
    Object.assign(globalThis, { frames });
    const look = () => {
      if (document.body?.innerText.includes(text)) frames.english++;
      requestAnimationFrame(look);
    };
    look();
  }, english.mainPage);
  await page.reload();
  await seen(page.getByText(malay.mainPage).first());
  assert.deepEqual(await page.evaluate('frames'), { english: 0 });
  assert.equal(fetched.length, 1);
});

flow(
  'without its file the first page is English until the file is there',
  { locale: 'ms-MY', expectedErrors: [/Failed to load resource|ERR_FAILED/] },
  async ({ page }) => {
    await seen(page.getByRole('heading', { name: malay.boardingHeader1 }));
    await page.route(catalogFile, (route) => route.abort());
    await page.reload();
    await seen(page.getByRole('heading', { name: english.boardingHeader1 }));
    await page.unroute(catalogFile);
    await seen(page.getByRole('heading', { name: malay.boardingHeader1 }));
  },
);
