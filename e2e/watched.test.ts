import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Progress } from '../devserver/company/courses/model';
import { enrolmentOf } from '../devserver/learning/enrolments';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { enter as enterActivity } from './courses';
import { eventually } from './eventually';
import { openApp } from './phone';
import { button, signIn, tabs } from './signIn';
import { openDownloaded, takeAlong } from './takenAlong';
import { enter, firstPodcast, open, playsTo, position, seek, stretching } from './videos';

/** Between the look at the video and what comes next it plays on a little. */
const tolerance = 2.5;

function tells({ timeSpent = 0 }: Partial<Progress> = {}, played: number) {
  const difference = Math.abs(timeSpent - played);
  assert.ok(difference <= tolerance, `${played} s were played, ${timeSpent} s told.`);
}

/** Plays on for so many seconds, and tells how many it were. */
async function watch(page: Page, seconds: number) {
  const start = await playsTo(page, 0.01);
  return (await playsTo(page, start + seconds)) - start;
}

flow('what was watched is told once, however the page ends', {}, async (app) => {
  const { page } = app;
  const { progress, unit } = await enter(app);
  await open(page, unit(stretching));
  let played = await watch(page, 7);
  await page.reload();
  await open(page, unit(stretching));
  const before = played;
  played += await watch(page, 7);
  // What waited is sent when the page has begun, on a busy machine later than it plays.
  await eventually(() => tells(progress.get(stretching), before));

  const next = await page.context().newPage();
  const closed = page.waitForEvent('close');
  await page.close({ runBeforeUnload: true });
  await closed;
  await next.goto(page.url());
  await open(next, unit(stretching));
  await watch(next, 3);
  await eventually(() => tells(progress.get(stretching), played));
});

flow(
  'a video that was finished in a tunnel stays so when it is watched again',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page, server } = app;
    const activity = await enterActivity(app, 1007);
    const person = server.world.people.at(-1)!;
    const reached = () => enrolmentOf(server.world, person, activity).progress.get(1007001);
    await takeAlong(page, 1);
    const leave = () => button(page, english.back).last().tap();
    await button(page, english.startNow).tap();
    await playsTo(page, 1);
    await seek(page, 0.95);
    await seen(button(page, english.startOver));
    await leave();
    await page.getByRole('button', { name: / MB$/ }).tap();
    await button(page, english.startNow).tap();
    await playsTo(page, 2);
    assert.ok((await position(page)) < 10);
    await leave();
    assert.equal(reached(), undefined);

    await page.context().setOffline(false);
    await page.reload();
    await seen(tabs(page));
    const isDone = () => {
      const { completionStatus, score } = reached() ?? {};
      assert.deepEqual([completionStatus, score], [1, 100]);
    };
    await eventually(isDone);

    const { timeSpent } = reached()!;
    await openDownloaded(page);
    await button(page, english.startNow).tap();
    await watch(page, 2);
    await leave();
    await eventually(() => assert.notEqual(reached()!.timeSpent, timeSpent));
    isDone();
  },
);

flow('what was finished on another device stays so', {}, async (app) => {
  const { page, server } = app;
  const { person, progress, reports, unit } = await enter(app);
  await open(page, unit(stretching));
  await playsTo(page, 3);
  // As the browser's own media key does.
  await page.locator('video').evaluate((video: HTMLVideoElement) => video.pause());
  await eventually(() => assert.equal(progress.get(stretching)?.completionStatus, 6));

  const other = await openApp({ server });
  await signIn(other.page, person);
  await open(other.page, unit(stretching));
  await playsTo(other.page, 3);
  await seek(other.page, 0.97);
  const isDone = () => assert.equal(progress.get(stretching)!.completionStatus, 1);
  await eventually(isDone);
  await other.close();

  const before = reports().length;
  await page.reload();
  await seen(tabs(page));
  await page.waitForTimeout(1500);
  isDone();
  assert.ok(
    reports()
      .slice(before)
      .every(({ status }) => status === 'C'),
  );
});

flow('a floating video takes no points away', { expectedErrors: [/ERR_/] }, async (app) => {
  const { page, server } = app;
  const { progress, reports, unit } = await enter(app);
  progress.set(firstPodcast, { score: 80, bookmark: { location: '2', notes: '' } });
  await open(page, unit(firstPodcast));
  await playsTo(page, 3);
  // The window that floats has to know by itself.
  server.disturb({ path: '/*', containing: 'getParam', noAnswer: true });
  await button(page, english.back).last().tap();
  await seen(tabs(page));
  await playsTo(page, 7);
  const before = reports().length;
  server.calm();
  await page.reload();
  await eventually(() => assert.ok(reports().length > before));
  assert.equal(progress.get(firstPodcast)!.score, 80);
});

flow('a video that has become shorter begins anew', {}, async (app) => {
  const { page } = app;
  const { progress, unit } = await enter(app);
  progress.set(stretching, { bookmark: { location: '500', notes: '' } });
  await open(page, unit(stretching));
  const played = await playsTo(page, 4);
  assert.ok(played < 15, `It began at ${played} s.`);
  await page.reload();
  await eventually(() => assert.equal(progress.get(stretching)!.completionStatus, 6));
  assert.ok(progress.get(stretching)!.score! < 30);
  tells(progress.get(stretching), played);
});
