import type { Locator, Page } from 'playwright-core';
import { enrolmentOf, findUnit } from '../../devserver/learning/enrolments';
import { english } from '../../src/l10n/english';
import { openApp, openPhone, seen } from '../phone';
import { button, open, tabs } from '../signIn';
import { enter, playsTo, stretching } from '../videos';
import { compare, timeFrom } from './measure';

/** Times what a press lets play; a video that was there before can be told from a new one. */
async function timeToPlay(trigger: Locator, isShown: () => boolean): Promise<number> {
  await trigger.page().evaluate(() => {
    for (const video of document.querySelectorAll('video')) video.dataset.wasThere = '';
  });
  return timeFrom(trigger, isShown);
}

const isPlaying = () =>
  [...document.querySelectorAll('video')].some(
    ({ currentTime, seeking, paused }) => currentTime > 0 && !seeking && !paused,
  );
const floats = () => {
  const video = document.querySelector<HTMLVideoElement>('video:not([data-was-there])');
  return video !== null && video.currentTime > 1 && !video.seeking && !video.paused;
};
const isRead = () => document.querySelector('canvas[role=img][aria-label]') !== null;

const loaded = (page: Page) =>
  page.waitForFunction(() => (document.querySelector('video')?.readyState ?? 0) >= 3);

export default async function players() {
  const app = await openApp();
  const phone = await openPhone();
  try {
    const { page, server } = app;
    const { person, unit, progress } = await enter(app);
    const company = server.world.companyOf(person);
    const { activity, unit: book } = findUnit(server.world, company, ({ id }) => id === 1003002)!;
    const reading = enrolmentOf(server.world, person, activity).progress;
    book.reading = { pages: 500, hasPictures: true };

    /** Waits for its button to start. */
    const choose = async (activityId: number, title: string) => {
      await open(page, 'ActivityDetail', { activityId });
      await page.getByText(title, { exact: true }).last().tap();
      const start = button(page, english.startNow).last();
      await seen(start);
      return start;
    };
    const leave = async () => {
      await button(page, english.back).last().tap();
      await seen(tabs(page));
    };
    const chooseVideo = async () => {
      progress.delete(stretching);
      const start = await choose(1009, unit(stretching).course!.title);
      await loaded(page);
      return start;
    };

    await (await chooseVideo()).tap();
    await playsTo(page, 1);
    const clip = await page.locator('video').evaluate((video: HTMLVideoElement) => video.src);
    await leave();
    const close = () => button(page, english.downloadModalClose).tap();
    await close();

    const bare = await phone.newPage();
    return await compare(
      {
        'a clip in a bare page': async () => {
          await bare.setContent(
            `<video src="${clip}" preload="auto" playsinline></video><button onclick="document.querySelector('video').play()">`,
          );
          await loaded(bare);
          return timeToPlay(bare.locator('button'), isPlaying);
        },
        'the same as a unit': async () => {
          const time = await timeToPlay(await chooseVideo(), isPlaying);
          await playsTo(page, 1);
          await leave();
          await close();
          return time;
        },
        'a video floats on': async () => {
          await (await chooseVideo()).tap();
          await playsTo(page, 1);
          const time = await timeToPlay(button(page, english.back).last(), floats);
          await close();
          return time;
        },
        'the first of 500 PDF pages': async () => {
          reading.delete(book.record.id);
          const time = await timeFrom(await choose(1003, book.record.course!.title), isRead);
          await button(page, english.back).last().tap();
          await page.locator('canvas').first().waitFor({ state: 'detached' });
          await leave();
          return time;
        },
      },
      5,
    );
  } finally {
    await phone.close();
    await app.close();
  }
}
