import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { english } from '../src/l10n/english';
import { flow, seen } from './app';
import { begin, candidate } from './candidate';
import { eventually } from './eventually';
import { canBeHit } from './fingers';
import { addReader, button, open, signIn } from './signIn';

/** A small phone, one that lies on its side, a tablet, and back. */
const windows = [
  { width: 320, height: 640 },
  { width: 844, height: 390 },
  { width: 1024, height: 1366 },
  { width: 390, height: 844 },
];

/** Nothing of these, and nothing of the page, reaches over the sides of the window, whatever its size. */
async function fitsAlways(page: Page, ...parts: Locator[]) {
  for (const window of windows) {
    await page.setViewportSize(window);
    await eventually(async () => {
      assert.equal(await page.evaluate(() => document.documentElement.scrollWidth), window.width);
      for (const part of parts) {
        const boxes = await Promise.all((await part.all()).map((one) => one.boundingBox()));
        assert.ok(boxes.length > 0, `${part} is there`);
        for (const box of boxes) {
          const sides = `${part} in ${window.width}: ${JSON.stringify(box)}`;
          assert.ok(box && box.x >= 0 && box.x + box.width <= window.width, sides);
        }
      }
    });
  }
}

flow('questions and options of an exam follow the window', {}, async (app) => {
  const { page } = app;
  const { unit } = await candidate(app, 0);
  await begin(page, unit);
  const question = page.getByTestId('question');
  await fitsAlways(page, question.getByRole('radio'), question.getByText(/\w/));
  await canBeHit(question.getByRole('radio'));
});

flow('cards and boards follow the window', {}, async ({ page, server }) => {
  await signIn(page, addReader(server));
  await page.getByTestId('Education').tap();
  await button(page, `${english.seeAll}: ${english.ongoing}`).tap();
  const cards = page.getByRole('button', { name: /%$/ });
  await seen(page.getByPlaceholder(english.searchCourse));
  await fitsAlways(page, cards);

  await open(page, 'Leaderboards', {});
  const first = page.getByText('4200');
  await seen(first.last());
  await fitsAlways(page, first);
});
