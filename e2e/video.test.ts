import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { findActivity, enrolmentOf } from '../devserver/learning/enrolments';
import type { UnitRecord } from '../src/net/records';
import { english } from '../src/l10n/english';
import { flow, seen, type App } from './app';
import { eventually } from './eventually';
import { button, signIn } from './signIn';

/** Two podcasts, and a video of a minute. */
const breathe = 1009;
const [firstPodcast, secondPodcast, stretching] = [1009001, 1009002, 1009003];

/** The activity as one user meets it; the test may change what the servers know of it. */
async function enter({ page, server }: App) {
  const person = server.world.addPerson({ userLanguageCode: 1 });
  const company = server.world.companies.find(({ code }) => code === person.companyCode)!;
  const activity = findActivity(server.world, company, breathe)!;
  const { progress } = enrolmentOf(server.world, person, activity);
  // Nothing pops up above the video.
  server.world.awards.set(person.userID, new Set(['arrival', 'first-step']));
  await signIn(page, person);
  return {
    progress,
    unit: (id: number) =>
      activity.content
        .flatMap((entry) => ('record' in entry ? [entry.record] : []))
        .find((record) => record.id === id)!,
    /** Every report that has arrived, oldest first. */
    reports: () =>
      server.world.logs.courseData
        .filter(({ userID }) => userID === person.userID)
        .map(({ unitID, text }) => {
          const [, status, location] = /status=(\w)\r\nlesson_location=(\d+)/.exec(text) ?? [];
          return { unitID, status, location: Number(location) };
        }),
  };
}

async function open(page: Page, { course }: UnitRecord) {
  await seen(page.getByRole('tablist').first());
  await page.evaluate((activityId) => {
    const { app } = globalThis as unknown as {
      app: { NavigationService: { navigate(route: string, params: object): void } };
    };
    app.NavigationService.navigate('ActivityDetail', { activityId });
  }, breathe);
  await page.getByText(course!.title, { exact: true }).last().tap();
  await button(page, english.startNow).last().tap();
}

const position = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

/** Waits until the video has played to there, and tells where exactly it is. */
const playsTo = async (page: Page, seconds: number) => {
  const reached = await page.waitForFunction((least) => {
    const video = document.querySelector('video');
    return video && !video.seeking && video.currentTime >= least && video.currentTime;
  }, seconds);
  return Number(await reached.jsonValue());
};

async function seek(page: Page, part: number) {
  const bar = page.getByRole('slider');
  // The controls hide by themselves; a touch brings them back.
  while (!(await bar.isVisible())) {
    await page.touchscreen.tap(40, 150);
    await page.waitForTimeout(200);
  }
  const { width, height } = (await bar.boundingBox())!;
  await bar.tap({ position: { x: width * part, y: height / 2 } });
}

flow('a video goes on where it was left and cannot be skipped ahead', {}, async (app) => {
  const { page } = app;
  const { progress, unit } = await enter(app);
  unit(stretching).course!.videoForwardBlocking = true;
  // Watched to here on another device.
  progress.set(stretching, { bookmark: { location: '28', notes: '' } });

  await open(page, unit(stretching));
  await playsTo(page, 30);
  const left = await position(page);
  assert.ok(left < 35, `It began at ${left} s.`);

  await page.reload();
  await open(page, unit(stretching));
  const back = await playsTo(page, 1);
  // Whole seconds are kept.
  assert.ok(Math.abs(back - left) < 1.5, `Left at ${left} s, back at ${back} s.`);

  await seek(page, 0.9);
  await seek(page, 0.2);
  await page.waitForFunction(() => document.querySelector('video')!.currentTime < 20);
  await seek(page, 0.4);
  await playsTo(page, 23);
  assert.ok((await position(page)) < 30);
});

flow('a video that ends is done, and the next one plays', {}, async (app) => {
  const { page } = app;
  const { progress, reports, unit } = await enter(app);
  await open(page, unit(firstPodcast));
  await playsTo(page, 1);
  await seek(page, 0.95);
  await eventually(() => assert.equal(progress.get(firstPodcast)?.completionStatus, 1));
  assert.deepEqual(reports(), [{ unitID: unit(firstPodcast).unitID, status: 'C', location: 48 }]);
  await seen(page.getByRole('heading', { name: unit(secondPodcast).course!.title }));
  await playsTo(page, 1);
  assert.ok((await position(page)) < 10);
  assert.equal(progress.get(secondPodcast)?.completionStatus, undefined);
});

flow(
  'what was watched in a tunnel arrives once, even after a restart',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page, server } = app;
    const { progress, reports, unit } = await enter(app);
    await open(page, unit(stretching));
    await playsTo(page, 1);
    await page.waitForFunction(() => {
      const { buffered, duration } = document.querySelector('video')!;
      return buffered.length > 0 && buffered.end(buffered.length - 1) >= duration - 0.1;
    });
    await seek(page, 0.5);
    await playsTo(page, 30);

    const servers = `${server.url}/**`;
    await page.context().route(servers, (route) => route.abort('internetdisconnected'));
    await seek(page, 0.95);
    await seen(button(page, english.startOver));
    await page.reload();
    await seen(page.getByRole('tablist'));
    assert.deepEqual(reports(), []);

    await page.context().unroute(servers);
    await page.evaluate(() => dispatchEvent(new Event('online')));
    await eventually(() => assert.equal(progress.get(stretching)?.completionStatus, 1));
    // Opening it brings more answers, each of which could send what waits.
    await open(page, unit(stretching));
    await playsTo(page, 1);
    const done = { unitID: unit(stretching).unitID, status: 'C', location: 60 };
    assert.deepEqual(reports(), [done]);
  },
);
