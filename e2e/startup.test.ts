import assert from 'node:assert/strict';
import { test } from 'node:test';
import { english } from '../src/l10n/english';
import { openPhone } from './app';
import { serveSite } from './site';

/** Milliseconds from the opening of a page to the frame that shows the text, with nothing cached. */
async function timeToText(url: string, text: string): Promise<number> {
  const context = await openPhone();
  const page = await context.newPage();
  await page.addInitScript((wanted) => {
    const look = () => {
      if (document.body?.innerText.includes(wanted))
        requestAnimationFrame(() => console.log(`shown ${performance.now()}`));
      else requestAnimationFrame(look);
    };
    look();
  }, text);
  // The page reports by itself: to ask it would put a script into the start that is measured.
  const report = page.waitForEvent('console', (line) => line.text().startsWith('shown '));
  await page.goto(url);
  const time = Number((await report).text().slice('shown '.length));
  await context.close();
  return time;
}

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;

test('the first boarding page comes at most twice as late as a bare page', async () => {
  const app = await serveSite('dist/web');
  const bare = await serveSite('dist/bare');
  const times = { app: [] as number[], bare: [] as number[] };
  try {
    // In turns, so that a busy moment of the machine meets both; the first round only warms up.
    for (let round = 0; round <= 11; round++) {
      const bareTime = await timeToText(bare.url, 'Bare');
      const appTime = await timeToText(app.url, english.boardingHeader1);
      if (round === 0) continue;
      times.bare.push(bareTime);
      times.app.push(appTime);
    }
  } finally {
    app.close();
    bare.close();
  }
  const [appTime, bareTime] = [median(times.app), median(times.bare)];
  console.log(`first boarding page ${appTime.toFixed(0)} ms, bare page ${bareTime.toFixed(0)} ms`);
  assert.ok(appTime <= 2 * bareTime, `${appTime.toFixed(0)} ms against ${bareTime.toFixed(0)} ms`);
});
