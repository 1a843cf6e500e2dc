import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Reading } from '../devserver/company/courses/model';
import type { Person } from '../devserver/company/people';
import { enrolmentOf, findUnit } from '../devserver/learning/enrolments';
import { english } from '../src/l10n/english';
import { flow, seen, type App } from './app';
import { openActivity } from './courses';
import { eventually } from './eventually';
import { openApp } from './phone';
import { addReader, button, signIn } from './signIn';

/** Someone who takes the first-aid course, whose book the test makes as it needs it. */
function prepare({ server }: App, reading: Reading) {
  const person = addReader(server);
  const company = server.world.companyOf(person);
  const { activity, unit } = findUnit(server.world, company, ({ id }) => id === 1003002)!;
  unit.reading = reading;
  const { progress } = enrolmentOf(server.world, person, activity);
  return {
    person,
    title: unit.record.course!.title,
    isCompleted: () => progress.get(unit.record.id)?.completionStatus === 1,
    reset: () => progress.delete(unit.record.id),
    reports: () =>
      server.world.logs.courseData
        .filter(({ userID }) => userID === person.userID)
        .map(({ text }) => text),
  };
}

async function open(page: Page, person: Person, title: string) {
  await signIn(page, person);
  await openActivity(page, 1003);
  await page.getByText(title, { exact: true }).last().tap();
}

const start = (page: Page, label: string = english.startNow) => button(page, label).last().tap();
const pageButton = (page: Page, number: number) => button(page, `${english.page} ${number}`);
/** The gestures' layer lies in front of it. */
const drawn = (page: Page, text: RegExp) => page.getByRole('img', { name: text }).waitFor();
const percentage = (page: Page, value: number) =>
  page.locator(`[role=progressbar][aria-valuenow="${value}"]`).last().waitFor();
const leave = (page: Page) => button(page, english.back).last().tap();

async function takeAlong(page: Page) {
  await page
    .getByRole('button', { name: `${english.other}: ` })
    .last()
    .tap();
  await button(page, english.download).tap();
  await seen(page.getByText(english.downloadingFinishedContent));
}

async function openDownload(page: Page, title: string) {
  await page.getByTestId('Education').tap();
  await page.getByRole('tab', { name: english.downloads }).tap();
  await page
    .getByRole('button', { name: new RegExp(title) })
    .first()
    .tap();
}

flow(
  'pages open one after the other, and another phone goes on there to the end',
  {},
  async (app) => {
    const { page, server } = app;
    const { person, title, isCompleted, reports } = prepare(app, { pages: 3, seconds: 1 });
    await open(page, person, title);
    await start(page);
    await drawn(page, new RegExp(title));
    assert.ok(await pageButton(page, 2).isDisabled());
    await percentage(page, 33);
    await pageButton(page, 2).tap();
    await drawn(page, /Bölüm 1/);
    await percentage(page, 67);
    await leave(page);
    await seen(button(page, english.examContinue));
    assert.match(
      reports().join(),
      /^\[core\]\nlesson_status=I\nlesson_location=EC_1003002_0_2\nscore=67\n/,
    );

    const other = await openApp({ server });
    try {
      await open(other.page, person, title);
      await start(other.page, english.examContinue);
      await drawn(other.page, /Bölüm 1/);
      await pageButton(other.page, 3).tap();
      await percentage(other.page, 100);
      await leave(other.page);
      await button(other.page, english.takeAgain).waitFor();
      assert.ok(isCompleted());
      assert.deepEqual(other.errors, []);
    } finally {
      await other.close();
    }
  },
);

/** Whoever has read the first of two pages opens them on another phone, too. */
async function openOnTwo({ page, server }: App, person: Person, title: string): Promise<App> {
  await open(page, person, title);
  await start(page);
  await percentage(page, 50);
  const other = await openApp({ server });
  await open(other.page, person, title);
  await start(other.page);
  return other;
}

flow('a document finished elsewhere stays so for who had it open all the time', {}, async (app) => {
  const { page } = app;
  const { person, title, isCompleted, reports } = prepare(app, { pages: 2, seconds: 1 });
  const other = await openOnTwo(app, person, title);
  await percentage(other.page, 50);
  await pageButton(other.page, 2).tap();
  await percentage(other.page, 100);
  await leave(other.page);
  await eventually(() => assert.ok(isCompleted()));
  await other.close();

  await leave(page);
  await button(page, english.takeAgain).waitFor();
  assert.match(reports().at(-1)!, /lesson_status=C\n.*\nscore=100\n[^]*J_ID\.1=/);
});

flow('halves read on two devices make a whole; a reset is not undone', {}, async (app) => {
  const { page } = app;
  const { person, title, isCompleted, reset, reports } = prepare(app, {
    ...{ pages: 2, seconds: 1, isFree: true },
  });
  const other = await openOnTwo(app, person, title);
  await pageButton(other.page, 2).tap();
  await percentage(other.page, 50);
  await leave(other.page);
  await eventually(() => assert.equal(reports().length, 1));
  await other.close();
  assert.ok(!isCompleted());
  await leave(page);
  await button(page, english.takeAgain).waitFor();
  assert.ok(isCompleted());

  reset();
  await start(page, english.takeAgain);
  await drawn(page, new RegExp(title));
  await leave(page);
  await eventually(() => assert.equal(reports().length, 3));
  assert.ok(!isCompleted());
});

flow(
  'a document taken along is read without a network, which is told once, later',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page } = app;
    const { person, title, isCompleted, reports } = prepare(app, { pages: 2, seconds: 1 });
    await open(page, person, title);
    await takeAlong(page);
    await page.reload();
    await seen(page.getByRole('tablist'));

    await page.context().setOffline(true);
    await openDownload(page, title);
    await drawn(page, new RegExp(title));
    await percentage(page, 50);
    await pageButton(page, 2).tap();
    await percentage(page, 100);
    await leave(page);
    await pageButton(page, 2).waitFor({ state: 'detached' });
    assert.deepEqual(reports(), []);

    // For a moment, the page still holds the report that has just failed.
    await page.waitForTimeout(500);
    await page.context().setOffline(false);
    await eventually(() => assert.ok(isCompleted()));
    await page.reload();
    await seen(page.getByRole('tablist'));
    assert.equal(reports().length, 1);
  },
);

/** The page's own number stands in its lower half. */
const hasInk = (page: Page) =>
  page.getByRole('img', { name: /安全/ }).evaluate((element) => {
    const canvas = element as HTMLCanvasElement;
    const { data } = canvas
      .getContext('2d')!
      .getImageData(0, 0, canvas.width, Math.floor(canvas.height / 2));
    return data.some((value, at) => at % 4 === 0 && value < 100);
  });

/** Without a network, and with nothing left in the browser's cache. */
async function cutOff(page: Page) {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Network.clearBrowserCache');
  await page.context().setOffline(true);
}

async function takeJapaneseAlong(app: App) {
  const { page } = app;
  const { person, title } = prepare(app, { pages: 2, seconds: 1, isJapanese: true });
  await open(page, person, title);
  await takeAlong(page);
  await button(page, english.downloadModalClose).tap();
  await leave(page);
  return title;
}

flow(
  'a Japanese document without its fonts is read offline with what came along',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page } = app;
    const title = await takeJapaneseAlong(app);
    await cutOff(page);
    await openDownload(page, title);
    await drawn(page, /安全/);
    assert.ok(await hasInk(page));
    await percentage(page, 50);
  },
);

flow(
  'a page that lacks a part of the reader waits for it and does not count until then',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page } = app;
    const title = await takeJapaneseAlong(app);
    await page.evaluate(async () => {
      for (const name of await caches.keys()) {
        const store = await caches.open(name);
        for (const part of await store.keys())
          if (part.url.includes('/cmaps/')) await store.delete(part);
      }
    });
    await cutOff(page);
    await openDownload(page, title);
    await pageButton(page, 1).waitFor();
    await page.waitForTimeout(3000);
    await percentage(page, 0);
    await page.context().setOffline(false);
    await drawn(page, /安全/);
    assert.ok(await hasInk(page));
    await percentage(page, 50);
  },
);

flow('a damaged page holds nobody up', {}, async (app) => {
  const { page } = app;
  const { person, title, isCompleted } = prepare(app, { pages: 2, seconds: 1, damagedPage: 2 });
  await open(page, person, title);
  await start(page);
  await percentage(page, 50);
  await pageButton(page, 2).tap();
  await page.getByText(english.pdfShowError).waitFor();
  await percentage(page, 100);
  await leave(page);
  await eventually(() => assert.ok(isCompleted()));
});

flow('of a large document only what is shown is fetched', {}, async (app) => {
  const { page, server } = app;
  const reading = { pages: 120, hasPictures: true, isFree: true };
  const { person, title } = prepare(app, reading);
  await open(page, person, title);
  await start(page);
  await drawn(page, new RegExp(title));
  await pageButton(page, 1).tap();
  await page.getByRole('textbox').last().fill('120');
  await page.keyboard.press('Enter');
  await drawn(page, /Bölüm 119/);
  const sizes = server.arrived('/*/document.pdf').map(({ headers }) => {
    const [, first, last] = /(\d+)-(\d+)/.exec(headers.range ?? '') ?? [];
    return Number(last) - Number(first);
  });
  const fetched = sizes.reduce((sum, size) => sum + size, 0);
  assert.ok(fetched < 4_000_000, `${fetched} bytes in ${sizes.length} requests`);
});

flow(
  'a document whose reader could not be fetched opens at another try, and at another visit',
  { expectedErrors: [/ERR_|Failed to load|AsyncRequire|Loading module|bundle/i] },
  async (app) => {
    const { page } = app;
    const { person, title } = prepare(app, { pages: 2, seconds: 1 });
    const reader = /\/pdf-[^/]*\.js/;
    await page.route(reader, (route) => route.abort());
    await open(page, person, title);
    await start(page);
    const retry = button(page, english.retry).last();
    await seen(retry);
    await leave(page);
    await retry.waitFor({ state: 'detached' });

    await start(page);
    await seen(retry);
    await leave(page);
    await retry.waitFor({ state: 'detached' });
    await page.unroute(reader);
    await start(page);
    await drawn(page, new RegExp(title));

    await page.reload();
    await seen(page.getByRole('tablist'));
    await page.route(reader, (route) => route.abort());
    await openActivity(page, 1003);
    await page.getByText(title, { exact: true }).last().tap();
    await button(page, english.examContinue).or(button(page, english.startNow)).last().tap();
    await seen(retry);
    await page.unroute(reader);
    await retry.tap();
    await drawn(page, new RegExp(title));
  },
);
