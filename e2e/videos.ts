import type { Page } from 'playwright-core';
import { findActivity, enrolmentOf } from '../devserver/learning/enrolments';
import type { UnitRecord } from '../src/net/records';
import { english } from '../src/l10n/english';
import { seen, tapAt, type App } from './phone';
import { addReader, button, open as openScreen, signIn } from './signIn';

/** Two podcasts, and a video of a minute. */
const breathe = 1009;
export const [firstPodcast, secondPodcast, stretching] = [1009001, 1009002, 1009003];

/** The activity as one user meets it; the test may change what the servers know of it. */
export async function enter({ page, server }: App) {
  const person = addReader(server);
  const company = server.world.companyOf(person);
  const activity = findActivity(server.world, company, breathe)!;
  const { progress } = enrolmentOf(server.world, person, activity);
  await signIn(page, person);
  return {
    person,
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

export async function open(page: Page, { course }: UnitRecord) {
  await seen(page.getByRole('tablist').first());
  await openScreen(page, 'ActivityDetail', { activityId: breathe });
  await page.getByText(course!.title, { exact: true }).last().tap();
  await button(page, english.startNow).last().tap();
}

export const position = (page: Page) =>
  page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);

/** Waits until the video has played to there, and tells where exactly it is. */
export const playsTo = async (page: Page, seconds: number) => {
  const reached = await page.waitForFunction((least) => {
    const video = document.querySelector('video');
    return video && !video.seeking && video.currentTime >= least && video.currentTime;
  }, seconds);
  return Number(await reached.jsonValue());
};

export async function seek(page: Page, part: number) {
  const bar = page.getByRole('slider');
  // The controls hide by themselves; a touch brings them back.
  while (!(await bar.isVisible())) {
    await tapAt(page, 40, 150);
    await page.waitForTimeout(200);
  }
  const { width, height } = (await bar.boundingBox())!;
  await bar.tap({ position: { x: width * part, y: height / 2 } });
}

/** Starts the video of the open unit and lets go of the seek bar shortly before its end. */
export async function playToEnd(page: Page) {
  await button(page, english.startNow).tap();
  await seek(page, 0.95);
}
