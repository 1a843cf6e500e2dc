import type { Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { drag, flow, seen } from './app';

const headers = [
  english.boardingHeader1,
  english.boardingHeader2,
  english.boardingHeader3,
] as const;

async function dragByMouse(page: Page, distance: number) {
  const start = 195 - distance / 2;
  await page.mouse.move(start, 400);
  await page.mouse.down();
  await page.mouse.move(start + distance, 400, { steps: 5 });
  await page.mouse.up();
}

async function shows(page: Page, header: string) {
  await seen(page.getByRole('heading', { name: header }));
  await page.getByRole('tab', { name: header, selected: true }).waitFor();
}

flow(
  'a newcomer pages through the boarding pages and comes to the company code',
  {},
  async ({ page }) => {
    const [first, second, third] = headers;
    await shows(page, first);
    await drag(page, { x: -300 });
    await shows(page, second);
    await page.getByRole('tab', { name: third }).tap();
    await shows(page, third);
    await drag(page, { x: 300 });
    await shows(page, second);
    // However far it is dragged, the next page follows.
    await dragByMouse(page, 300);
    await shows(page, first);
    await dragByMouse(page, -150);
    await shows(page, second);

    await page.getByRole('button', { name: english.login.toUpperCase() }).tap();
    await seen(page.getByPlaceholder(english.companyCodePlaceholder));
  },
);

flow('who is quicker than the network sees that the panels are coming', {}, async ({ page }) => {
  let arrive = () => {};
  const arrived = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(/\/features-/, async (route) => {
    await arrived;
    await route.continue();
  });
  await page.reload();
  const login = page.getByRole('button', { name: english.login.toUpperCase() });
  await login.tap();
  await login.getByRole('progressbar').waitFor();
  await shows(page, headers[0]);
  arrive();
  await seen(page.getByPlaceholder(english.companyCodePlaceholder));
});
