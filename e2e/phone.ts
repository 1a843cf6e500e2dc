import assert from 'node:assert/strict';
import {
  chromium,
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type Locator,
  type Page,
} from 'playwright-core';
import { startDevServer, type DevServer } from '../devserver';
import { editionFor } from '../devserver/edition';
import type { BuildConfig } from '../src/platform/config';
import { serveSite } from './site';

export interface AppOptions extends Pick<
  BrowserContextOptions,
  'locale' | 'timezoneId' | 'colorScheme' | 'permissions' | 'geolocation'
> {
  /** Where the app is opened, with a link's query. */
  path?: string;
  /** Values of the edition that differ from the built ones. */
  edition?: Partial<BuildConfig>;
  /** Those of another phone, whose user signs in here too. */
  server?: DevServer;
  /** Console errors that belong to the flow: a refused request is one. */
  expectedErrors?: RegExp[];
}

export interface App {
  page: Page;
  server: DevServer;
  /** Errors of the page that nobody expected. */
  errors: string[];
  close(): Promise<void>;
}

const closing: (() => unknown)[] = [];
/** Ends the browser and the site that serves the app. */
export const closeAll = async () => void (await Promise.all(closing.map((close) => close())));

function once<T extends { close(): unknown }>(open: () => Promise<T>): () => Promise<T> {
  let opened: Promise<T> | undefined;
  return () => {
    if (!opened) {
      opened = open();
      closing.push(async () => (await opened)?.close());
    }
    return opened;
  };
}

/** How the browser starts; a file may add to it before its first flow. */
export const browserOptions: string[] = [];
const browser = once<Browser>(() =>
  chromium.launch({
    executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
    args: browserOptions,
  }),
);
/** Another folder than the built one, while somebody else builds there. */
export const site = once(() => serveSite(process.env.E2E_SITE ?? 'dist/web'));

/** A phone's browser with nothing stored. */
export async function openPhone(settings: BrowserContextOptions = {}): Promise<BrowserContext> {
  const phone = await (
    await browser()
  ).newContext({
    locale: 'en-US',
    timezoneId: 'Europe/Istanbul',
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    ...settings,
  });
  phone.setDefaultTimeout(30_000);
  // The compiler of these files marks functions so; those that are sent to the page need it there.
  await phone.addInitScript('globalThis.__name = (marked) => marked');
  return phone;
}

/** The app on a phone of its own, with servers of its own. */
export async function openApp(options: AppOptions = {}): Promise<App> {
  const { path = '/', edition, server: shared, expectedErrors = [], ...settings } = options;
  const server = shared ?? (await startDevServer());
  const context = await openPhone(settings);
  await context.addInitScript((values) => Object.assign(globalThis, { __edition: values }), {
    ...editionFor(server.url),
    ...edition,
  });
  const errors: string[] = [];
  const note = (text: string) => {
    if (!expectedErrors.some((expected) => expected.test(text))) errors.push(text);
  };
  context.on('weberror', (error) => note(error.error().stack ?? String(error.error())));
  context.on('console', (message) => {
    if (message.type() === 'error') note(`${message.text()} (${message.location().url})`);
  });
  const page = await context.newPage();
  await page.goto((await site()).url + path);
  return {
    page,
    server,
    errors,
    async close() {
      await context.close();
      if (!shared) await server.close();
    },
  };
}

/** Waits until a person sees it: at rest on the screen, with nothing in front. */
export async function seen(locator: Locator): Promise<void> {
  const shown = await locator.elementHandle();
  const outcome = await locator.page().waitForFunction((element) => {
    if (!element!.isConnected) return 'replaced';
    const { x, y, width, height } = element!.getBoundingClientRect();
    const front = document.elementFromPoint(x + width / 2, y + height / 2);
    return front !== null && (element!.contains(front) || front.contains(element)) && 'seen';
  }, shown);
  // A list that was loaded anew draws its rows anew.
  if ((await outcome.jsonValue()) === 'replaced') return seen(locator);
  await shown?.waitForElementState('stable');
}

/** Wheels down until something has come about. */
export async function scrollUntil(page: Page, isDone: () => boolean | Promise<boolean>) {
  await page.mouse.move(195, 600);
  for (const end = Date.now() + 60_000; !(await isDone()); await page.waitForTimeout(50)) {
    assert.ok(Date.now() < end, 'the list ends before it');
    await page.mouse.wheel(0, 400);
  }
}

/** Wheels down to something. */
export async function scrollTo(page: Page, target: Locator) {
  await scrollUntil(page, () => target.isVisible());
  await target.scrollIntoViewIfNeeded();
  await seen(target);
}

/**
 * A finger taps on a point. Chromium never answers a touch that meets the page's restart: such a tap
 * is over after a while, and the next ones arrive.
 */
export async function tapAt(page: Page, x: number, y: number): Promise<void> {
  await Promise.race([page.touchscreen.tap(x, y), page.waitForTimeout(5000)]);
}

/** A finger drags what is shown by so many points and rests before it lifts: nothing is flung. */
export async function drag(page: Page, { x = 0, y = 0 }) {
  const touch = await page.context().newCDPSession(page);
  const finger = (type: 'touchStart' | 'touchMove', part: number) =>
    touch.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: 195 + x * (part - 0.5), y: 400 + y * (part - 0.5) }],
    });
  await finger('touchStart', 0);
  for (let step = 1; step <= 20; step++) {
    await finger('touchMove', Math.min(step / 10, 1));
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await touch.detach();
}
