/*
 * Plays real videos and compares the player's position with the progress and reports that reach
 * the server. The flows cover resuming, the end of a video and the move to the next, lost
 * connections, and a stream whose address stops working. Because playback and reports run on their
 * own time, each check waits for a position, a heading or a server state before going on.
 */
import assert from 'node:assert/strict';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import * as courses from './courses';
import { eventually } from './eventually';
import { button } from './signIn';
import {
  enter,
  firstPodcast,
  open,
  playsTo,
  position,
  secondPodcast,
  seek,
  stretching,
} from './videos';

flow('a video goes on where it was left and cannot be skipped ahead', {}, async (app) => {
  const { page } = app;
  const { progress, unit } = await enter(app);
  // Both this and the bookmark are changed on the server before the unit is opened, so the app
  // starts from them.
  unit(stretching).course!.videoForwardBlocking = true;
  // Watched to here on another device.
  progress.set(stretching, { bookmark: { location: '28', notes: '' } });

  await open(page, unit(stretching));
  await playsTo(page, 30);
  const left = await position(page);
  // Starting at 28, it passes 30 almost at once. A position of 35 or more would mean that it began
  // too far ahead.
  assert.ok(left < 35, `It began at ${left} s.`);

  await page.reload();
  await open(page, unit(stretching));
  const back = await playsTo(page, 1);
  // Whole seconds are kept.
  assert.ok(Math.abs(back - left) < 1.5, `Left at ${left} s, back at ${back} s.`);

  // In a video of a minute these touches aim at 54, 12 and 24 seconds. The first lies beyond what
  // was watched, the other two within it.
  await seek(page, 0.9);
  await seek(page, 0.2);
  await page.waitForFunction(() => document.querySelector('video')!.currentTime < 20);
  await seek(page, 0.4);
  await playsTo(page, 23);
  // From 24 seconds, playback is still short of 30; a jump to 54 would fail here.
  assert.ok((await position(page)) < 30);
});

flow('a video that ends is done, and the next one plays', {}, async (app) => {
  const { page } = app;
  const { progress, reports, unit } = await enter(app);
  await open(page, unit(firstPodcast));
  await playsTo(page, 1);
  await seek(page, 0.95);
  await eventually(() => assert.equal(progress.get(firstPodcast)?.completionStatus, 1));
  // The whole list is compared, so a second report of the same end would fail.
  assert.deepEqual(reports(), [{ unitID: unit(firstPodcast).unitID, status: 'C', location: 48 }]);
  await seen(page.getByRole('heading', { name: unit(secondPodcast).course!.title }));
  await playsTo(page, 1);
  // The second podcast has to start near its own beginning and not where the first one stopped.
  assert.ok((await position(page)) < 10);
  assert.equal(progress.get(secondPodcast)?.completionStatus, undefined);
});

flow(
  'after a video that ended in a tunnel, the next one plays once there is a network',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page, server } = app;
    const { unit } = await enter(app);
    await open(page, unit(firstPodcast));
    await playsTo(page, 1);
    // Only the service calls are cut off; the media files don't match the pattern and play on to
    // the end.
    const servers = `${server.url}/**/*.asmx*`;
    await page.context().route(servers, (route) => route.abort('internetdisconnected'));
    await seek(page, 0.95);
    await page.waitForFunction(() => document.querySelector('video')!.ended);
    // Gives a wrong move to the next video time to happen before the heading is checked.
    await page.waitForTimeout(1000);
    await seen(page.getByRole('heading', { name: unit(firstPodcast).course!.title }));
    await page.context().unroute(servers);
    // Blocking requests never put the browser offline, so it won't announce the network's return
    // by itself.
    await page.evaluate(() => dispatchEvent(new Event('online')));
    await seen(page.getByRole('heading', { name: unit(secondPodcast).course!.title }));
    await playsTo(page, 1);
  },
);

flow(
  'what was watched in a tunnel arrives once, even after a restart',
  { expectedErrors: [/ERR_/] },
  async (app) => {
    const { page, server } = app;
    const { progress, reports, unit } = await enter(app);
    await open(page, unit(stretching));
    await playsTo(page, 1);
    // Everything from the server is blocked below, the video included, so it must be loaded to
    // within 0.1 seconds of its end first.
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
    // The reload drops all that the page held in memory, so a report that arrives later must have
    // been stored on the device.
    await page.reload();
    await seen(page.getByRole('tablist'));
    // Nothing may have got through yet, or the later count would prove nothing.
    assert.deepEqual(reports(), []);

    await page.context().unroute(servers);
    await page.evaluate(() => dispatchEvent(new Event('online')));
    await eventually(() => assert.equal(progress.get(stretching)?.completionStatus, 1));
    // Opening it brings more answers, each of which could send what waits.
    await open(page, unit(stretching));
    await playsTo(page, 1);
    const done = { unitID: unit(stretching).unitID, status: 'C', location: 60 };
    // One report in all, although the network's return and the reopened unit each gave a chance to
    // send it.
    assert.deepEqual(reports(), [done]);
  },
);

flow(
  'an adaptive stream plays, and goes on after its address has expired',
  { expectedErrors: [/403/] },
  async (app) => {
    const { page } = app;
    await courses.enter(app, 1004);
    await page.getByText('Oltaya Gelmeyin').tap();
    let pieces = 0;
    const files = '**/video/files/*.mp4';
    // The head and the first four seconds still come.
    await page.route(files, (route) =>
      ++pieces > 2 ? route.fulfill({ status: 403 }) : route.continue(),
    );
    await button(page, english.startNow).tap();
    await seen(page.getByText(english.videoCannotBePlayed));
    // The files must be reachable again before the retry, which has to go on without leaving the
    // screen.
    await page.unroute(files);
    await button(page, english.ok).tap();
    await button(page, english.tryAgain).tap();
    await playsTo(page, 1);
    // A jump to the middle needs pieces that weren't loaded before the failure, so it shows that
    // the renewed stream works beyond its start.
    await seek(page, 0.5);
    await playsTo(page, 13);
  },
);
